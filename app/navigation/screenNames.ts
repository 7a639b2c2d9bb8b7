import type { ComponentType } from 'react';

import type {
  popUpNavigation,
  popUpsWithoutScreen,
  stackNavigation,
  tabNavigation,
} from '@/routes/names';

/** Routes that have a name but no place in a navigator: nothing opens them. */
type WithoutPlace =
  | 'Template'
  | 'Content'
  | 'ProductFilterSearch'
  | 'Payment'
  | 'AddressForm'
  | 'accountComponent'
  | 'InAppRatings'
  | 'DeleteAccount'
  | 'ModalLanguage'
  | 'HelpAU';

/** Routes that hold a navigator of their own. */
type Navigator = (typeof stackNavigation)['Tab' | 'PopUp'];

/** Routes of the root stack that no table names. */
export const literalRoutes = {
  LoginScreen: 'LoginScreen',
  PDPModifiers: 'PDPModifiers',
  SimpleFAQScreen: 'SimpleFAQScreen',
} as const;

/** The promotions page of countries whose `showRevampedRewards` is on. */
export const REVAMPED_REWARDS = 'RevampedRewards';

/** Every route that a navigator holds, and the first page of each tab. */
export type PageName =
  | Exclude<
      (typeof popUpNavigation)[keyof typeof popUpNavigation],
      (typeof popUpsWithoutScreen)[number]
    >
  | Exclude<(typeof stackNavigation)[keyof typeof stackNavigation], WithoutPlace | Navigator>
  | Exclude<
      (typeof tabNavigation)[keyof typeof tabNavigation],
      (typeof tabNavigation)['Home' | 'popToTop' | 'Delivery']
    >
  | keyof typeof literalRoutes
  | typeof REVAMPED_REWARDS;

/** Routes that show the screen of another. */
type Borrower =
  | 'HowItWorks'
  | 'HowItWorksGuest'
  | 'HowItWorksLoyalty'
  | 'OverviewGuest'
  | 'ModalStoreSelectionForFindVyn'
  | 'accountScreen'
  | 'promos';

/** The pages that have a screen of their own. */
export type ScreenName = Exclude<PageName, Borrower>;

/** Things of features that lie over screens which belong to others. */
export type OverlayName =
  /** Warns that the chosen store is about to close; over the whole app. */
  | 'StoreClosingSoonModal'
  /** The floating cart bar of the home page, the menu and the favourites. */
  | 'AddToCardToastComponent';

/** Fetches the file of a component, which exports nothing else, or the component as its default. */
export type Loader = () => Promise<Record<string, ComponentType<never>>>;

export type ScreenLoaders = { [Name in ScreenName]: Loader };
export type OverlayLoaders = { [Name in OverlayName]: Loader };
