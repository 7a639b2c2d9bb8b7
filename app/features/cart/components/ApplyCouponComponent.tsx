/*
 * Lets the customer enter a code and remove gift cards or vouchers that already pay. A typed code
 * passes two local checks, then goes to the server, and the answer is searched for that code to
 * decide between an error in the form and a success text. Removal first asks for confirmation.
 * Both run through `changes.change`, and the functions given to it return a text on success or
 * undefined when there is nothing to announce.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import {
  AppliedCouponsComponent,
  convertCurrency,
  formatCoupons,
  getCouponType,
  isApplied,
  isSameCode,
  payableByCards,
  Question,
  selectCart,
} from '@/features/basket';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { translate } from '@/utils/language/translation';

import { addCode, removeCode } from '../requests';
import { reasonsOf } from '../rules/coupons';
import type { Changes } from '../screens/useChanges';
import { CodeForm } from './CodeForm';
import { MarketPicture } from './MarketPicture';
import { Alert, layout } from './parts';

/** Takes a code, and lists the gift cards and vouchers that pay already. */
export function ApplyCouponComponent({
  charityAmount,
  changes,
}: {
  /**
   * Counts towards what the cards have to cover, so it affects whether another code is accepted.
   */
  charityAmount: number;
  /**
   * Adding runs under the key 'code', which also drives the form's busy state; a removal uses
   * 'code ' followed by its own code, and so has a separate key.
   */
  changes: Changes;
}) {
  const tenant = useTenant();
  const options = tenant.componentOptions.app.cart.applyCoupon;
  const { cartData } = useSelector(selectCart);
  const { paymentDiscountLines: cards = [], paymentDiscountTotal = 0 } = cartData;
  const didCardsFail = useSelector(
    (state: RootState) => state.postOrderReducer?.orderAccepted?.isWicodeFinaliseFailed,
  );
  // Undefined means the form is closed. Typing replaces the whole object, which clears an earlier
  // error.
  const [form, setForm] = useState<{ code: string; error: string; isRefused?: boolean }>();
  // The card waiting for confirmation; the question is shown while this is set.
  const [leaving, setLeaving] = useState<{ code: string; type: string }>();
  // If the form was closed while the request ran, `typed` is undefined and stays so: a late error
  // does not open it again.
  const fail = (error: string, isRefused = true) =>
    setForm((typed) => typed && { ...typed, error, isRefused });

  async function apply(code: string) {
    // Refuses a code once the cards cover the amount: with 2000 payable and 2000 on cards it stops
    // here, with 2500 payable it goes on. The test for more than 0 matters when nothing is
    // payable, as 0 <= 0 would otherwise refuse a first code.
    if (
      paymentDiscountTotal > 0 &&
      payableByCards(cartData, charityAmount) <= paymentDiscountTotal
    ) {
      return fail(translate('maxSubTotalValueCovered'));
    }
    // Without a configured maximum the limit is infinite. With a maximum of 2, a third card is
    // refused before any request.
    if (Number(tenant.maxNoOfVoucher ?? Infinity) <= cards.length)
      return fail(translate('maxVoucherLimitExceeded'));

    const added = await addCode(code);
    // An error code selects a specific text, with a general one for codes that have no
    // translation. Without a code the failure is not marked as a refusal, since nothing says that
    // the code itself was at fault.
    if (!added.ok) {
      const defaultValue = translate('cartCouponErrorMessage');
      const errorCode = added.response?.errorCode;
      return errorCode
        ? fail(translate(`couponErrMsg${errorCode}`, { defaultValue }))
        : fail(translate('somethingWentWrong'), false);
    }
    const { discountLines, paymentDiscountLines } = added.response;
    const coupon = discountLines?.find(({ couponCode }) => isSameCode(couponCode, code));
    // A successful request may still return the coupon as not applied. The form then stays open
    // with the first reason, so the customer can see what is unmet.
    if (coupon && !isApplied(coupon))
      return fail(reasonsOf(coupon)[0] || translate('promosUnmetMessage'));
    setForm(undefined);
    // A code is either a coupon or a payment card, so the cards are searched when no coupon
    // matches. A missing or zero amount leads to the general message below.
    const amount = (
      coupon ?? paymentDiscountLines?.find((card) => isSameCode(card.paymentDiscountCode, code))
    )?.amount;
    return options.showCouponValAppliedMsg && amount
      ? `${convertCurrency(amount)} ${translate('applied')}`
      : translate('offerAddedToastMsg');
  }

  async function remove({ code, type }: { code: string; type: string }) {
    setLeaving(undefined);
    // The request comes first in the condition, so the code is removed even where the tenant shows
    // no message. `leaving` is already cleared by now, which is why code and type come in as
    // arguments.
    const isSaid = (await removeCode(code)).ok && options.showCouponRemovedToast;
    return isSaid ? `${getCouponType(type)} ${translate('removed')}` : undefined;
  }

  const takesCards = options.discountLineAttribute.includes('paymentDiscountLines');
  const title = takesCards ? translate('addGiftCardOrVoucher') : translate('haveADiscountCode');
  const toggle = form ? translate('cancel') : translate('add');
  const isVoucher = leaving?.type === 'VOUCHER';
  return (
    <View style={layout.column}>
      <View style={layout.row}>
        <MarketPicture field="giftImage" />
        <Txt look="detail" style={layout.fill} testID="txt-cartItemCoupon">
          {title}
        </Txt>
        <TextLink
          text={toggle}
          label={`${toggle}: ${title}`}
          onPress={() => setForm(form ? undefined : { code: '', error: '' })}
          testID="btn-couponCode"
        />
      </View>
      <Alert
        type="warning"
        message={
          Boolean(didCardsFail) && cards.length === 0 && translate('reApplyGiftCardOrVoucher')
        }
      />
      {form && (
        <CodeForm
          {...form}
          name={translate('enterCouponPlaceHolder')}
          isBusy={changes.isBusy('code')}
          onChange={(code) => setForm({ code, error: '' })}
          onApply={() => void changes.change('code', () => apply(form.code.trim()))}
        />
      )}
      <AppliedCouponsComponent
        coupons={formatCoupons(cards)}
        editable
        removeCoupon={(code, type) => setLeaving({ code, type })}
      />
      {leaving && (
        <Question
          isVisibleModal
          title={isVoucher ? translate('removeVoucher') : translate('removeGiftCard')}
          text={isVoucher ? translate('voucherContent') : translate('giftCardContent')}
          submitText={translate('remove')}
          submitConfirmation={() =>
            void changes.change(`code ${leaving.code}`, () => remove(leaving))
          }
          cancelConfirmation={() => setLeaving(undefined)}
          isStacked
        />
      )}
    </View>
  );
}
