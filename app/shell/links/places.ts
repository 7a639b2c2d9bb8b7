/*
 * Maps single words in content links to actions. `readLink` looks up the lower-cased word here
 * before it asks the path table, and only if nothing but a slash follows it.
 */
import { LoginManager } from '@/auth/LoginManager';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { showPromos } from '@/routes/tabPages';
import { store } from '@/store/handle';
import { selectProfile } from '@/store/selectors';

/**
 * Without a store or a birth date in the profile, the birthday page opens instead of the promos.
 */
function agree(): void {
  const hasBirthday = store && selectProfile(store.getState()).basic?.dateOfBirth;
  if (hasBirthday) showPromos();
  else navigation.navigate(stackNavigation.SetBirthday);
}

/**
 * The feature is loaded when the word is used, not when the app starts.
 */
async function findStore(): Promise<void> {
  const { findAVynNavigation } = await import('@/features/orderType/findAVyn');
  if (store) await findAVynNavigation(store.dispatch, undefined, true);
}

const showGiftCards = () => navigation.navigate(stackNavigation.GiftCard);

/** The words with which marketing names places of the app, beside the paths of `pathTable`. */
export const places: Record<string, (() => unknown) | undefined> = {
  home: () => navigation.navigate(tabNavigation.Home),
  order: () => navigation.navigate(tabNavigation.Order),
  disposition: () => navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType),
  'find-store': findStore,
  'gift-card': showGiftCards,
  'gift-cards': showGiftCards,
  promos: showPromos,
  'promos-rewards': showPromos,
  skip: showPromos,
  signin: () => LoginManager.launchAuthSignIn(),
  // The argument is all that sets this apart from `signin`.
  signup: () => LoginManager.launchAuthSignIn(true),
  'how-it-works': () => navigation.navigate(stackNavigation.HowItWorksGuest),
  agree,
};
