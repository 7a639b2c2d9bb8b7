// Before everything else: some modules make themselves an id while they load.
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
// After ours, so that its handler comes first and holds a dying app until the report has left.
startMonitoring();
