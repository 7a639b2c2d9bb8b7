/*
 * Builds header options for pages by filling a title, a left and a right part and handing them to
 * headerOptions. Parts are functions that the navigator calls when it draws the header, so back()
 * and close() are called here to make one, while blank, spacer and toListing are passed as they
 * are. A title made by titleOf is translated at drawing time; one given as a string is shown as it
 * comes.
 */
import {
  VynHeaderBackToCheckout,
  VynHeaderContainer,
  VynHeaderSelectPayment,
  VynHeaderTitle,
  VYNDetailsHeaderTitle,
} from '@/components/header';
import { tabNavigation } from '@/routes/names';
import { translate } from '@/utils/language/translation';

import {
  back,
  blank,
  close,
  headerOptions,
  help,
  spacer,
  titleOf,
  toListing,
} from './headerOptions';

/** The headers of the root stack's pages. */

const withBack = (titleKey: string) =>
  headerOptions({ title: titleOf(titleKey), left: back(), right: blank });

export const getAccountScreenOptions = () => withBack('accountTitle');
export const getCartScreenOptions = () => withBack('cart');
export const getCheckBalanceScreenOptions = () => withBack('checkGiftBalanceTitle');
export const getGiftCardScreenOptions = () => withBack('giftCardTitle');
export const getMilageLoyaltyCardFormScreenOptions = () => withBack('vynDetails');
export const getMilageLoyaltyRaktuenTCScreenOptions = () => withBack('rakutenDetails');
export const getOTPScreenOptions = () => withBack('verifyNumberToProgress');

export const getMilageLoyaltyCardDetailsScreenOptions = () =>
  headerOptions({ title: () => <VYNDetailsHeaderTitle />, left: back(), right: blank });

export const getAddressScreenOptions = () =>
  headerOptions({
    title: titleOf('address_title'),
    left: back(),
    // blank is called because the container takes an element as its child, not a function.
    right: () => <VynHeaderContainer>{blank()}</VynHeaderContainer>,
  });

export const getCheckoutScreenOptions = (showAccount = false) =>
  headerOptions({
    // titleOf takes a key alone, so the title is built here to pass showAccount along.
    title: () => <VynHeaderTitle headerTitle={translate('checkout')} showAccount={showAccount} />,
    left: back(),
    // help(...) returns a component and the second call draws it. With the default showAccount of
    // false, displayIconRight is true.
    right: () => (
      <VynHeaderContainer>
        {help({ showAccount, displayIconRight: !showAccount, vyn: true })()}
      </VynHeaderContainer>
    ),
  });

export const getOfferDealScreenOptions = () =>
  headerOptions({
    title: titleOf('offerDeal'),
    left: back({ navigateTo: tabNavigation.popToTop }),
    right: blank,
  });

/** The product's page sets its own title. */
export const getPDPScreenOptions = () => headerOptions({ title: '', left: back(), right: blank });

export const getPaymentTendersScreenOptions = (title: string) =>
  headerOptions({
    title: () => <VynHeaderSelectPayment headerTitle={title} />,
    left: spacer,
    right: () => <VynHeaderBackToCheckout />,
  });

/** Shown until the page has put the product's name there. */
const PRODUCT_TITLE = 'Tarrowmeal';

/**
 * Without navigateTo the close button gets the property as undefined.
 */
export const getProductCustomizationScreenOptions = (navigateTo?: string) =>
  headerOptions({ title: PRODUCT_TITLE, left: spacer, right: close({ navigateTo }) });

export const getProductFilterSearchOptions = (title: string) =>
  headerOptions({ title, left: spacer, right: toListing });

export const getStoreSelectionScreenOptions = (title: string, navigateTo?: string) =>
  headerOptions({ title, left: back(), right: close({ navigateTo }) });
