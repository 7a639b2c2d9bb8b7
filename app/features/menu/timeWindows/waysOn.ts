import type { Dispatch } from 'redux';

import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

import { resetMenu } from '../actions';
import { loadCurrentMenu } from '../currentMenu';

const successCallBackForMenu = (): void => navigation.navigate(tabNavigation.Cart);

/** Opens the cart once the new menu is there, by which it marks what is no longer served. */
export function navigateToCartForOrderReview(onDone?: () => void): void {
  void loadCurrentMenu().then((hasCome) => hasCome && successCallBackForMenu());
  onDone?.();
}

function onButtonPress(kind: string): void {
  switch (kind) {
    case 'MenuChangeWarningModal':
      return navigation.navigateBack();
    case 'MenuChangeModal':
    case 'PDPUnavailableModal':
      return navigation.navigate(tabNavigation.Order, { selectFirstTab: true });
    case 'ReviewOrderModel':
    case 'CartReviewOrderModel':
      return successCallBackForMenu();
  }
}

/** The pop-up's button. Without a new menu the pop-up stays, and can be pressed again. */
export async function fetchMenuAndNavigate(dispatch: Dispatch, kind: string): Promise<void> {
  if (kind === 'MenuChangeWarningModal') return onButtonPress(kind);
  dispatch(resetMenu());
  if (await loadCurrentMenu()) onButtonPress(kind);
}
