// This must be the first import: it prepares what all other modules use.
import './prepare';
import './registrations';

import { registerRootComponent } from 'expo';
import { createElement, lazy } from 'react';
import { AppRegistry } from 'react-native';

import { registerDeveloperMenu } from '@/components/page/DeveloperMenuSlot';
import { appIdentity } from '@/config/appIdentity';
import { registerFirebaseSource } from '@/platform/firebase/RNFirebase';
import { isPassingThrough } from '@/platform/signInBrowser/visit';
import { store } from '@/store/handle';
import AppUtils from '@/utils/AppUtils';
import Utils from '@/utils/Utils';

import { followLanguage } from './root/language';
import { RootProviders } from './RootProviders';

followLanguage();
AppUtils.setLowMemoryDevice();
const DevMenu = lazy(() => import('./developer/DevMenu'));
registerDeveloperMenu(() => createElement(DevMenu));
registerFirebaseSource({
  deepLinkProviders: () => store?.getState().tenantReducer.deepLinkProviders?.mobile ?? [],
  customer: () => Utils.getCustomerInfoFromToken(),
});

AppRegistry.registerComponent(appIdentity.name, () => RootProviders);
// Expo's own projects, and the browser, start the app under a name of theirs.
if (!isPassingThrough()) registerRootComponent(RootProviders);
