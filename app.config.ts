import type { ExpoConfig } from 'expo/config';
import { IOSConfig, withAndroidManifest, withXcodeProject } from 'expo/config-plugins';

import buildKeys from './app/config/buildKeys.json';
import deployment from './app/config/deployment.json';
import permissions from './app/config/permissions.json';

const environments = ['DEV', 'QA', 'UAT', 'PREPROD', 'PROD'];
const environment = process.env.ENVIRONMENT?.toUpperCase() ?? '';
if (!environments.includes(environment)) {
  throw new Error(
    `ENVIRONMENT says for whom the app is built: ${environments.join(', ')}. It is "${environment}".`,
  );
}

/** Keys that the app does not need: what only the native projects hold, and the update server's key. */
const staysHere = [
  ...['GOOGLE_SERVICES_FILE', 'BUILD_NUMBER', 'APPLICATION_ID'],
  ...(environment === 'PROD' ? ['REVOPUSH_API_KEY'] : []),
];

/** Build keys come from the environment. */
const build = {
  ...Object.fromEntries(
    Object.keys(buildKeys)
      .filter((name) => process.env[name] && !staysHere.includes(name))
      .map((name) => [name, process.env[name]]),
  ),
  ENVIRONMENT: environment,
};

const country = (process.env.TENANT_CODE || 'au').toLowerCase() as keyof typeof deployment;
if (!(country in deployment)) {
  const countries = Object.keys(deployment).join(', ');
  throw new Error(`TENANT_CODE is the country of the build: ${countries}. It is "${country}".`);
}
const deployed = (name: keyof typeof deployment.au) =>
  process.env[name] || deployment[country][name];

/** Schemes that open the app: its own, and those of the country's campaigns. */
const schemes = [...new Set(['vyn', deployed('IOS_LINK_SCHEME'), deployed('ANDROID_LINK_SCHEME')])];
const website = deployed('WEBSITE_HOSTS');

const buildNumber = process.env.BUILD_NUMBER || '1';
if (!/^[1-9]\d*$/.test(buildNumber)) {
  throw new Error(`BUILD_NUMBER counts the builds of a shop: 1, 2 … It is "${buildNumber}".`);
}

const brandRed = '#E4002B';

/** What an iPhone says when it asks for a permission. */
const { en: reasons, ...translatedReasons } = permissions;

/** iOS tells an app whether a link can be opened only for schemes that the app has listed. */
const askedSchemes = ['tel', 'whatsapp'];

/** Permissions that the project's template and packages add, but the app never uses. */
const unusedPermissions = [
  'READ_EXTERNAL_STORAGE',
  'RECEIVE_BOOT_COMPLETED',
  'SYSTEM_ALERT_WINDOW',
  'VIBRATE',
  'WRITE_CONTACTS',
  'WRITE_EXTERNAL_STORAGE',
];

const config: ExpoConfig = {
  name: 'Vyn',
  slug: 'vyn',
  scheme: schemes,
  version: '5.10.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './app/assets/icon.png',
  ios: {
    bundleIdentifier: deployed('APPLICATION_ID'),
    buildNumber,
    supportsTablet: false,
    associatedDomains: [`applinks:${website}`],
    infoPlist: {
      LSApplicationQueriesSchemes: askedSchemes,
      // The share sheet can save a picture, and then asks in the app's name.
      NSPhotoLibraryAddUsageDescription: reasons.NSPhotoLibraryAddUsageDescription,
      // Lets iOS ask in the phone's language, although the native project itself is in English.
      CFBundleAllowMixedLocalizations: true,
    },
  },
  android: {
    package: deployed('APPLICATION_ID'),
    versionCode: Number(buildNumber),
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE,
    version: '2608.0.1',
    adaptiveIcon: {
      foregroundImage: './app/assets/adaptive-icon.png',
      monochromeImage: './app/assets/monochrome-icon.png',
      backgroundColor: brandRed,
    },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: website }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
    // Besides RECORD_AUDIO, a web view needs this one to give its page the microphone.
    permissions: ['android.permission.MODIFY_AUDIO_SETTINGS'],
    blockedPermissions: unusedPermissions.map((name) => `android.permission.${name}`),
  } as ExpoConfig['android'],
  web: { bundler: 'metro', output: 'single', favicon: './app/assets/favicon.png' },
  plugins: [
    // The app's own launch screen replaces this one, and looks the same.
    [
      'expo-splash-screen',
      { image: './app/assets/splash.png', imageWidth: 98, backgroundColor: '#202124' },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: reasons.NSLocationWhenInUseUsageDescription,
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission: reasons.NSCameraUsageDescription,
        microphonePermission: reasons.NSMicrophoneUsageDescription,
      },
    ],
    ['expo-contacts', { contactsPermission: reasons.NSContactsUsageDescription }],
    [
      'react-native-maps',
      {
        androidGoogleMapsApiKey: process.env.GOOGLE_MAPS_ANDROID_KEY,
        iosGoogleMapsApiKey: process.env.GOOGLE_MAPS_IOS_KEY,
      },
    ],
    'expo-notifications',
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-font',
    'expo-localization',
  ],
  experiments: { reactCompiler: true },
  extra: { build },
};

const asksForOtherApps = (project: ExpoConfig): ExpoConfig =>
  withAndroidManifest(project, (file) => {
    const action = [{ $: { 'android:name': 'android.intent.action.VIEW' } }];
    const intent = askedSchemes.map((scheme) => ({
      action,
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    file.modResults.manifest.queries.push({ intent });
    return file;
  });

/** Not as `locales` of the project: then the sentences would travel with the app's script, too. */
const asksInEachLanguage = (project: ExpoConfig): ExpoConfig =>
  withXcodeProject(project, async (file) => {
    const { projectRoot } = file.modRequest;
    file.modResults = await IOSConfig.Locales.setLocalesAsync(
      { ...file, locales: translatedReasons },
      { projectRoot, project: file.modResults },
    );
    return file;
  });

export default asksInEachLanguage(asksForOtherApps(config));
