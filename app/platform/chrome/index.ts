import { NativeModules } from 'react-native';

interface AppStatus {
  isAppInstalled: boolean;
  isAppEnabled: boolean;
}

interface ChromeModule {
  chromeAppStatusDetails(packageName: string): Promise<AppStatus>;
  chromeApplicationDetails(packageName: string): void;
}

/** Only an Android build that needs Chrome for its sign-in brings this module along. */
const nativeModule = (): ChromeModule | undefined => NativeModules.GoogleChromeModule;

export const chromeAppStatusDetails = async (packageName: string): Promise<AppStatus | undefined> =>
  nativeModule()?.chromeAppStatusDetails(packageName);

/** Shows the app's page in the phone's settings. */
export const chromeApplicationDetails = (packageName: string): void =>
  nativeModule()?.chromeApplicationDetails(packageName);
