import { LoginManager } from '@/auth/LoginManager';
import { openLink } from '@/platform/appLinks';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { store } from '@/store/handle';
import { selectProfile } from '@/store/selectors';

const showPromos = () => navigation.navigate(stackNavigation.Tab, { screen: tabNavigation.Promos });

function agree(): void {
  const hasBirthday = store && selectProfile(store.getState()).basic?.dateOfBirth;
  if (hasBirthday) showPromos();
  else navigation.navigate(stackNavigation.SetBirthday);
}

/** The words with which marketing names places of the app. */
const routes: Record<string, () => unknown> = {
  '/menu': () => navigation.navigate(tabNavigation.Order),
  '/order': () => navigation.navigate(tabNavigation.Order),
  '/cart': () => navigation.navigate(tabNavigation.Cart),
  '/disposition': () => navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType),
  '/signin': () => LoginManager.launchAuthSignIn(),
  '/signup': () => LoginManager.launchAuthSignIn(true),
  '/skip': showPromos,
  '/how-it-works': () => navigation.navigate(stackNavigation.HowItWorksGuest),
  '/agree': agree,
};

/** Follows a call to action. What is no place of the app is opened as an address. */
export function ctaCallback(urlApp = ''): void {
  if (Object.hasOwn(routes, urlApp)) void routes[urlApp]();
  else if (urlApp) openLink(urlApp);
}
