/** @jest-environment node */
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

import type { ExpoConfig } from 'expo/config';

import { initialState as countries } from './tenants';

/** The tools that write the native projects read `app.config.ts` with a loader that Jest lacks. */
const READ_ALL = `(async () => {
  const all = {};
  for (const code of ${JSON.stringify(Object.keys(countries))}) {
    process.env.TENANT_CODE = code;
    delete require.cache[require.resolve('./app.config.ts')];
    const { exp } = require('expo/config').getConfig('.', { isModdedConfig: true });
    await require('expo/config-plugins').compileModsAsync(exp, {
      projectRoot: process.cwd(),
      introspect: true,
      ignoreExistingNativeFiles: true,
    });
    all[code] = exp;
  }
  console.log(JSON.stringify(all));
})()`;

/**
 * Filled once before the tests, by country code. The tables below are built from `countries`,
 * because `describe.each` runs before `beforeAll` has filled this.
 */
let configs: Record<string, ExpoConfig>;

beforeAll(() => {
  // The release key is a marker text that the last test searches for in the finished
  // configuration.
  const env = { ...process.env, ENVIRONMENT: 'PROD', REVOPUSH_API_KEY: 'manages-releases' };
  const cwd = join(__dirname, '../..');
  // Standard output must hold nothing but the one JSON text, or parsing fails. A script that exits
  // with an error throws here and fails the tests.
  configs = JSON.parse(execFileSync(process.execPath, ['-e', READ_ALL], { cwd, env }).toString());
}, 120_000);

describe.each(Object.entries(countries))("a shop's build for %s", (code, { deeplink }) => {
  test("opens by every link of the country's record", () => {
    const { scheme, ios, android } = configs[code];
    for (const link of [
      deeplink.internalDeeplink,
      deeplink.iOSUriScheme,
      deeplink.androidUriScheme,
    ]) {
      // The record writes its links with "://", the configuration holds the bare scheme.
      expect(scheme).toContain(link.replace('://', ''));
    }
    const host = deeplink.deepLinkUrl.replace('https://', '');
    expect(ios?.associatedDomains).toEqual([`applinks:${host}`]);
    expect(android?.intentFilters?.[0].data).toEqual([{ scheme: 'https', host }]);
  });

  test('asks for what the app uses, and no more', () => {
    // The results of the introspection: manifest and Info.plist as objects, with no native project
    // written.
    const { android, ios } = configs[code]._internal?.modResults;
    const { manifest } = android.manifest;
    // Blocked names are dropped before the comparison, and "android.permission.CAMERA" becomes
    // "CAMERA".
    const permissions = (manifest['uses-permission'] as { $: Record<string, string> }[])
      .map(({ $ }) => $['android:name'])
      .filter((name) => !configs[code].android?.blockedPermissions?.includes(name))
      .map((name) => name.replace('android.permission.', ''));
    // An exact list, so an added permission fails as surely as a lost one. A library that brings
    // its own must be blocked or listed here.
    expect(permissions.sort()).toEqual([
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'CAMERA',
      'INTERNET',
      'MODIFY_AUDIO_SETTINGS',
      'READ_CONTACTS',
      'RECORD_AUDIO',
    ]);
    const reasons = Object.keys(ios.infoPlist).filter((key) => key.endsWith('UsageDescription'));
    // Cuts the "NS" in front and the common ending: "NSCameraUsageDescription" becomes "Camera".
    expect(reasons.map((key) => key.slice(2, -'UsageDescription'.length)).sort()).toEqual([
      'Camera',
      'Contacts',
      'LocationWhenInUse',
      'Microphone',
      'PhotoLibraryAdd',
    ]);
    // Both systems let an app find out whether another one opens a scheme only if that scheme is
    // declared beforehand.
    for (const asked of ['tel', 'whatsapp']) {
      expect(JSON.stringify(manifest.queries)).toContain(`"android:scheme":"${asked}"`);
      expect(ios.infoPlist.LSApplicationQueriesSchemes).toContain(asked);
    }
  });

  test('knows its country, and carries no key that manages releases', () => {
    expect(configs[code].extra?.build).toMatchObject({ TENANT_CODE: code, ENVIRONMENT: 'PROD' });
    // Searches the whole configuration as text, so the marker is found at whatever depth it sits.
    expect(JSON.stringify(configs[code])).not.toContain('manages-releases');
  });
});
