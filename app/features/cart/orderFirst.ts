import { currentState } from '@/domain/selectors';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLocalized } from '@/store/selectors';

/**
 * When a member's session ends, the food stays in the cart, but not the address that it was to go to.
 * Before the cart is used again, the customer has to set up an order. True if they are asked to.
 */
export function lacksOrder(): boolean {
  if (selectIsLocalized(currentState())) return false;
  navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);
  return true;
}
