import { PDP_UNAVAILABLE_MODAL, REVIEW_ORDER_MODAL } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import {
  getTimeSpecificCategoryNameWithStoreTime,
  hasDishExpired,
  renderPopUpModal,
  selectMenuState,
  validateCategoryExpiry,
  validateCategoryExpiryWithUrl,
  validateTimeSpecificItemInCartExpired,
} from '@/features/menu';
import { displayNameOf } from '@/utils/ordering/displayName';

/* Asked before a dish is opened or added. True says that a pop-up has opened and the caller stops. */

const menusOfTheDay = () => selectMenuState(currentState()).timeSpecificResponse ?? [];

/** Not every category has an address, so none is asked for where a link names none. */
export const getExpiredCategoryIdFromUrl = (categoryUrl?: string): string =>
  (categoryUrl && menusOfTheDay().find(({ url }) => url === categoryUrl)?.id) || '';

const getExpiredCategoryName = (categoryId: string): string =>
  displayNameOf(menusOfTheDay().find(({ id }) => id === categoryId));

/** @param content the pop-up to show when nothing in the basket has ended */
export function checkAndShowCategoryExpiredModal(categoryId = '', content: string): boolean {
  if (!validateCategoryExpiry(categoryId)) return false;
  if (validateTimeSpecificItemInCartExpired()) {
    renderPopUpModal(REVIEW_ORDER_MODAL, getTimeSpecificCategoryNameWithStoreTime());
  } else {
    renderPopUpModal(content, getExpiredCategoryName(categoryId));
  }
  return true;
}

/** Goes by the id where there is one. */
export function checkAndShowItemExpiredModal(itemUrl: string, itemId?: string): boolean {
  const hasExpired = itemId
    ? validateCategoryExpiry('', itemId)
    : validateCategoryExpiryWithUrl('', itemUrl);
  if (!hasExpired) return false;
  renderPopUpModal(
    validateTimeSpecificItemInCartExpired() ? REVIEW_ORDER_MODAL : PDP_UNAVAILABLE_MODAL,
  );
  return true;
}

/** Both gates, for a dish and its own category. */
export const checkAndShowProductExpiredModal = (categoryId: string | undefined, itemId: string) =>
  hasDishExpired(itemId, categoryId) &&
  (checkAndShowCategoryExpiredModal(categoryId, PDP_UNAVAILABLE_MODAL) ||
    checkAndShowItemExpiredModal('', itemId));
