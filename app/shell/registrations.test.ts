/*
 * Reads the app's sources as text and compares two lists: files that make a registering call, and
 * files that the start loads by an import without names. One that registers but is neither loaded
 * that way nor a start file itself fails the test.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const app = join(__dirname, '..');
const read = (file: string) => readFileSync(join(app, file), 'utf8');

/**
 * With the `m` flag, `^` matches at each line start, so indented calls inside functions do not
 * count.
 */
const REGISTERS =
  /^(register[A-Z]\w*|connectHelpers|whenMemberLeaves|dayjs\.extend|httpClient\.\w+)\(/m;

/**
 * Gives paths from the app folder without an ending: '@/auth/AuthManager' becomes
 * 'auth/AuthManager'.
 */
const bareImportsOf = (file: string) =>
  [...read(file).matchAll(/^import '(.+)';/gm)].map(([, name]) =>
    name.startsWith('@/') ? join(name.slice(2)) : join(dirname(file), name),
  );

// Jest and the phones run every import at once, so nothing else would tell of a forgotten one.
test('whatever registers itself while it loads is loaded at the start', () => {
  const files = readdirSync(app, { recursive: true, encoding: 'utf8' }).filter(
    (file) => /\.tsx?$/.test(file) && !/\.test\.|testing/.test(file),
  );
  // The dot after `shell` stands for either path separator.
  const alwaysRun = files.filter((file) =>
    /(^shell.(index|RootProviders|registrations)|\bstore)\.tsx?$/.test(file),
  );
  const named = alwaysRun.flatMap(bareImportsOf);
  const registering = files.filter((file) => REGISTERS.test(read(file)));

  // Without this, a pattern that matches nothing would let the next check pass.
  expect(registering).toContain(join('auth', 'AuthManager.ts'));
  expect(
    registering.filter(
      (file) => !alwaysRun.includes(file) && !named.includes(file.replace(/\.tsx?$/, '')),
    ),
  ).toEqual([]);
});
