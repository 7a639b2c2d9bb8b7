// First: everything else is loaded into what this prepares.
import './prepare';

import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';

import { appIdentity } from '@/config/appIdentity';
import AppUtils from '@/utils/AppUtils';

import { RootProviders } from './RootProviders';

AppUtils.setLowMemoryDevice();

AppRegistry.registerComponent(appIdentity.name, () => RootProviders);
// Expo's own projects, and the browser, start the app under a name of theirs.
registerRootComponent(RootProviders);
