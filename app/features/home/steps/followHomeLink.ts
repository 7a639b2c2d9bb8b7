/*
 * Turns the params of a link to Home into one action. wishOf reduces them to a single wish, with
 * the login state and the API base as its other inputs, and the switch carries that wish out by
 * navigating, starting the sign-in or dispatching a request.
 */
import type { Dispatch } from 'redux';

import { LoginManager } from '@/auth/LoginManager';
import { buildKey } from '@/config/build';
import { currentState } from '@/domain/selectors';
import { getHiddenCouponDetails } from '@/features/basket';
import { menuPayloadOf } from '@/features/menu';
import { deeplinkNavigationPDP } from '@/features/orderType';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { PopUpName } from '@/routes/params';
import { selectIsLoggedIn } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import { type HomeParams, wishOf } from '../rules/homeLinks';

/** Does what a link asks of the home page. */
export async function followHomeLink(dispatch: Dispatch, link: HomeParams): Promise<void> {
  const state = currentState();
  const base = buildKey('APP_API_BASE_URL', '');
  const wish = wishOf(link, { loggedIn: selectIsLoggedIn(state), base });

  // A link that asks for nothing gives no wish, so no case matches and the function ends without
  // effect.
  switch (wish?.kind) {
    case 'popUp':
      return navigation.navigateToPopupForDL(wish.name as PopUpName, wish.params);
    case 'language':
      return navigation.navigateToPopupForDL(popUpNavigation.LanguageList);
    case 'trackOrder':
      return navigation.navigate(stackNavigation.WebGenericComponent, {
        externalurl: wish.externalurl,
        title: translate('trackOrder'),
      });
    case 'information':
      return navigation.navigate(stackNavigation.MoreOptionExplore, {
        externalurl: wish.externalurl,
        linkText: wish.linkText,
      });
    case 'signIn':
    case 'signUp':
      // Both wishes share this call and differ in its argument: true for signUp, false for signIn.
      return LoginManager.launchAuthSignIn(wish.kind === 'signUp');
    case 'coupon': {
      const { tenantId, catalogName: catalog } = menuPayloadOf(state);
      const asked = { tenantId, couponcode: wish.code, catalog };
      // deeplinkNavigationPDP is passed along uncalled. The dispatch is not awaited, so
      // followHomeLink may resolve before the coupon's details are there.
      dispatch(getHiddenCouponDetails(asked, deeplinkNavigationPDP));
    }
  }
}
