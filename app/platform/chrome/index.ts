import { NativeModules } from 'react-native';

interface AppStatus {
  isAppInstalled: boolean;
  isAppEnabled: boolean;
}

interface ChromeModule {
  chromeAppStatusDetails(packageName: string): Promise<AppStatus>;
  chromeApplicationDetails(packageName: string): void;
}

/** This module exists only in Android builds that need Chrome for the sign-in. */
const nativeModule = (): ChromeModule | undefined => NativeModules.GoogleChromeModule;

export const chromeAppStatusDetails = async (packageName: string): Promise<AppStatus | undefined> =>
  nativeModule()?.chromeAppStatusDetails(packageName);

/** Shows the app's page in the phone's settings. */
export const chromeApplicationDetails = (packageName: string): void =>
  nativeModule()?.chromeApplicationDetails(packageName);
