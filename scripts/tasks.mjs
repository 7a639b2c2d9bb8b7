import { spawn, spawnSync } from 'node:child_process';
import { createSocket } from 'node:dgram';
import { once } from 'node:events';
import { existsSync, readdirSync, readFileSync, statSync, utimesSync } from 'node:fs';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Vyn needs Node 20.19 or later; this is ${process.versions.node}.`);
  process.exit(1);
}

/** The environment for builds and tests, which need neither the network nor a person. */
export const env = {
  ENVIRONMENT: 'DEV',
  ...process.env,
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  CI: '1',
};

/** Runs a command to its end and tells whether it succeeded. */
export function run(command, args, options = {}) {
  const { status } = spawnSync(command, args, { cwd: root, stdio: 'inherit', ...options });
  return status === 0;
}

/** Runs a command beside others. Its output is kept, and returned when it has ended. */
export function capture(command, args, options = {}) {
  const child = spawn(command, args, { cwd: root, stdio: ['ignore', 'pipe', 'pipe'], ...options });
  let text = '';
  for (const stream of [child.stdout, child.stderr]) {
    stream.setEncoding('utf8').on('data', (piece) => (text += piece));
  }
  return new Promise((resolve) => {
    child.on('error', (error) => resolve({ ok: false, text: String(error) }));
    child.on('close', (status) => resolve({ ok: status === 0, text }));
  });
}

/** Starts a command that keeps running. */
export function start(command, args, options = {}) {
  return spawn(command, args, { cwd: root, stdio: 'inherit', ...options });
}

/** The path of a command line tool that a package brings along. */
export const tool = (name) => join(root, 'node_modules', '.bin', name);

/** Installs the packages where they are missing or older than the lock file. */
export function installPackages() {
  const marker = join(root, 'node_modules', '.package-lock.json');
  const lock = join(root, 'package-lock.json');
  if (existsSync(marker) && statSync(marker).mtimeMs >= statSync(lock).mtimeMs) return;
  console.log('Installing packages …');
  if (!run('npm', ['install', '--no-save', '--no-audit', '--no-fund', '--loglevel', 'error'])) {
    console.error('The packages could not be installed.');
    process.exit(1);
  }
  if (existsSync(marker)) utimesSync(marker, new Date(), new Date());
}

function onPath(names) {
  for (const name of names) {
    for (const folder of (process.env.PATH ?? '').split(delimiter)) {
      const path = join(folder, name);
      if (existsSync(path)) return path;
    }
  }
  return undefined;
}

/** The headless shell first: it has no windows, tabs and toolbars to set up for every visit. */
const BROWSERS = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
];

/** Without these fonts every Japanese and Thai letter is an empty box. */
const FONTS = ['fonts-noto-cjk', 'fonts-thai-tlwg'];

/** A Chromium for the browser tests: the one of `CHROMIUM_PATH`, an installed one, or a new one. */
export async function findBrowser() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const installed = onPath(BROWSERS);
  if (installed) return installed;

  const { chromium } = await import('playwright-core');
  if (existsSync(chromium.executablePath())) return chromium.executablePath();

  console.log('Installing a browser …');
  const debian =
    existsSync('/etc/debian_version') &&
    !/ubuntu/i.test(readFileSync('/etc/os-release', 'utf8')) &&
    process.getuid?.() === 0;
  if (debian) {
    run('apt-get', ['update', '-qq']);
    const install = (browser) =>
      run('apt-get', ['install', '-y', '-qq', browser, ...FONTS], {
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      });
    if (!install('chromium-headless-shell')) install('chromium');
    return onPath(BROWSERS);
  }
  run(tool('playwright-core'), ['install', 'chromium']);
  return existsSync(chromium.executablePath()) ? chromium.executablePath() : undefined;
}

/** The browser for a command that needs one, which ends here, at once, if it does not start. */
export async function needBrowser() {
  const path = await findBrowser();
  const { chromium } = await import('playwright-core');
  try {
    await (await chromium.launch({ executablePath: path, timeout: 30_000 })).close();
    return path;
  } catch (error) {
    // What the program itself has said, such as the name of a missing library.
    const [, reason = ''] = /\[err\] (.*)/.exec(error.message) ?? [];
    const problem = path ? `The browser ${path} does not start.` : 'There is no browser.';
    console.error(`${problem} Set CHROMIUM_PATH to a Chromium. ${reason}`.trim());
    process.exit(1);
  }
}

/**
 * The address at which a phone in the same network reaches this machine: that of the connection to
 * the internet, not that of a container or a virtual machine.
 */
export async function networkAddress() {
  const socket = createSocket('udp4');
  try {
    // Sends nothing: it only makes the system choose a connection.
    socket.connect(80, '203.0.113.1');
    await once(socket, 'connect');
    return socket.address().address;
  } catch {
    const addresses = Object.values(networkInterfaces()).flat();
    return addresses.find((one) => one.family === 'IPv4' && !one.internal)?.address ?? 'localhost';
  } finally {
    socket.close();
  }
}

/** Whether nothing on this machine listens on a port yet. */
export async function isFree(port) {
  const server = createServer();
  try {
    await once(server.listen(Number(port)), 'listening');
    return true;
  } catch {
    return false;
  } finally {
    server.close();
  }
}

/** Waits until an address answers at all. */
export async function answers(url, seconds) {
  for (const end = Date.now() + seconds * 1000; Date.now() < end;) {
    try {
      await fetch(url);
      return true;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 250));
    }
  }
  return false;
}

/** Bundles the app for one platform, and tells whether it succeeded. */
export const bundle = (platform = 'web', folder = 'dist') =>
  run(tool('expo'), ['export', '--output-dir', folder, '--platform', platform], {
    env: { ...env, TENANT_CODE: 'au' },
  });

/** The bundle of a phone, "android" or "ios", in a folder that was exported to. */
export function phoneBundleIn(folder, platform) {
  const scripts = join(root, folder, '_expo/static/js', platform);
  const name = existsSync(scripts) && readdirSync(scripts).find((file) => file.endsWith('.hbc'));
  return name ? join(scripts, name) : undefined;
}
