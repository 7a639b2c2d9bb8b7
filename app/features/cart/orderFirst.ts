import { currentState } from '@/domain/surroundings';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLocalized } from '@/store/selectors';

/**
 * When a member's session ends, the food stays in the cart, but not the address that it was to go to.
 * Whoever does something with it is asked where to first.
 */
export function lacksOrder(): boolean {
  if (selectIsLocalized(currentState())) return false;
  navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);
  return true;
}
