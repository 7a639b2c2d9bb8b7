import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { popUpNavigation as popUps, stackNavigation as pages } from '@/routes/names';

import type { HeaderOptions } from './headerOptions';
import { literalRoutes } from './screenNames';

/** Those that paint a bar or a picture down to the edge, and keep their own distance from it. */
const reachingTheEdge = new Set<string>([
  pages.Tab,
  pages.PopUp,
  pages.AddressComponent,
  pages.HowItWorks,
  pages.HowItWorksGuest,
  pages.HowItWorksLoyalty,
  pages.LoyaltyEnterCode,
  pages.LoyaltyQRScanner,
  pages.ModalStoreSelectionForFindVyn,
  pages.MoreOptionExplore,
  pages.Overview,
  pages.OverviewGuest,
  pages.PaymentWebView,
  pages.PDP,
  pages.ProductCustomization,
  pages.RecentExperience,
  pages.SetBirthday,
  pages.WebGenericComponent,
  literalRoutes.PDPModifiers,
  popUps.DynamicMenuModal,
  popUps.ModalAccountSettings,
  popUps.ModalAddNewCard,
  popUps.ModalAddressForm,
  popUps.ModalAddressFormAu,
  popUps.ModalDeliveryAddressSearch,
  popUps.ModalPostOrderLoading,
  popUps.ModalProductListing,
  popUps.ModalQuickReOrder,
  popUps.ModalScheduledDelivery,
  popUps.ModalStoreSelection,
  popUps.nutritionAllergen,
  popUps.RewardsActionModal,
  popUps.UberDriectTermsAndConditionsModal,
]);

/**
 * A phone draws its buttons or its home bar over the app. Under a tab's page stands the tab bar;
 * the pages above the tabs get these options, with which they end above what the phone draws.
 */
export function useLowerEdge(): (route: { name: string }) => HeaderOptions {
  const bottom = use(SafeAreaInsetsContext)?.bottom;
  return ({ name }) =>
    reachingTheEdge.has(name) ? {} : { contentStyle: { paddingBottom: bottom } };
}
