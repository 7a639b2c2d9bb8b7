// This must be first: some modules create an id while they load.
import '@/platform/secureRandom';
import './phoneTexts';

import { LogBox } from 'react-native';

import { TENANT_CODE } from '@/config/build';
import { COUNTRY_CODES } from '@/config/keys';
import { keepLaunchScreen } from '@/platform/launchScreen';
import { startMonitoring } from '@/platform/monitoring';

import { errorHandler } from './errors/crashReports';
import { installGlobals } from './globals';
import { installLocaleSupport } from './localeSupport';

/** What has to be in place before any other module of the app is loaded. */
keepLaunchScreen();
installGlobals();
if (TENANT_CODE !== COUNTRY_CODES.AU) installLocaleSupport();
LogBox.ignoreAllLogs();
errorHandler();
// After the app's own handler: the client's runs first, and delays a crash until it is reported.
startMonitoring();
