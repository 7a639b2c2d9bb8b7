// First: everything else is loaded into what this prepares.
import './prepare';

import { registerRootComponent } from 'expo';
import { createElement, lazy } from 'react';
import { AppRegistry } from 'react-native';

import { registerDeveloperMenu } from '@/components/DeveloperMenuSlot';
import { appIdentity } from '@/config/appIdentity';
import AppUtils from '@/utils/AppUtils';

import { RootProviders } from './RootProviders';

AppUtils.setLowMemoryDevice();
const DevMenu = lazy(() => import('./developer/DevMenu'));
registerDeveloperMenu(() => createElement(DevMenu));

AppRegistry.registerComponent(appIdentity.name, () => RootProviders);
// Expo's own projects, and the browser, start the app under a name of theirs.
registerRootComponent(RootProviders);
