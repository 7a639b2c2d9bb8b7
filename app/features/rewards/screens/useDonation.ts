/*
 * Holds whether the donation sheet is open, its error text and the request behind it. `donate`
 * sends the voucher's code and price, then either leaves the sheet open with an error or closes it
 * and moves to the thank-you page.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { donateLoyalityCoupons } from '../actions';
import type { Voucher } from '../rules/collection';
import { getDonateErrorMessage, type Refusal } from '../rules/voucherTexts';
import { selectMemberId } from '../couponsRequest';

/** The donation sheet's state and its request. */
export function useDonation(voucher: Voucher) {
  const dispatch = useDispatch();
  const screen = useNavigation();
  const { tenantId } = useTenant();
  const customerId = useSelector(selectMemberId);
  const { run, isRunning } = useAttempt();
  const [isOpen, setOpen] = useState(false);
  const [errorMessage, setErrorMessage] = useState('');

  const donate = () =>
    void run(async (isWanted) => {
      setErrorMessage('');
      // The price of the first availability entry; undefined when the item or its list is missing,
      // and the request is sent all the same.
      const amount = voucher.item?.availability?.[0]?.price;
      const gift = { tenantId, couponCode: voucher.code, customerId, amount };
      const answer = await answerTo<unknown, Refusal>(dispatch, donateLoyalityCoupons(gift));
      if (!answer.ok) {
        // Without a response a pop-up has already said that the outcome is unknown.
        if (answer.response)
          setErrorMessage(
            getDonateErrorMessage(answer.response) ?? translate('somethingWentWrong'),
          );
        return;
      }
      // Comes before the check below, so the sheet is closed even for a member who has moved to
      // another page and is not taken to the thank-you page.
      setOpen(false);
      if (!isWanted() || !screen.isFocused()) return;
      navigation.navigate(stackNavigation.ThankYou, { thankYouType: 'donate', voucher });
    });

  // Returns a handler rather than acting at once. Opening and closing both clear the error, so an
  // old refusal does not greet the next opening.
  const show = (isShown: boolean) => () => {
    setErrorMessage('');
    setOpen(isShown);
  };
  return { isOpen, isRunning, errorMessage, open: show(true), close: show(false), donate };
}
