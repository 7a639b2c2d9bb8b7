/*
 * Offers the ways to use one voucher: redeem it, send it to a typed or picked contact, or donate
 * it. The choices appear only while the voucher is offered; otherwise a short text and one button
 * lead to the basket or back to the collection. Both ways of sending meet in the same next screen,
 * which receives the voucher and perhaps a number. The donation's state lives in its own hook,
 * while this page holds the contacts question and the delayed marketing event.
 */
import Clock from 'lucide-react-native/icons/clock';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNow } from '@/components/hooks/useNow';
import { Txt } from '@/components/texts/Txt';
import { pickContact } from '@/platform/contacts';
import { showMessage } from '@/platform/dialog';
import type { MarketingSdk } from '@/platform/marketing';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { ChoiceRow } from '../components/ChoiceRow';
import { ChooseContactsPermissionModal } from '../components/ChooseContactsPermissionModal';
import { DonateToAddLumenBottomSheet } from '../components/DonateToAddLumenBottomSheet';
import { Page, Pill, PillButton } from '../components/page';
import { VoucherPicture } from '../components/VoucherPicture';
import { useRewardsContentfulImages } from '../pictures';
import { getExpiryStatus, type Voucher } from '../rules/collection';
import { formatEndDateLabel, titleOf } from '../texts';
import { useIsInBasket, useIsOffered } from '../usePrivateCoupons';
import { openProduct } from '../waysOn';
import { useDonation } from './useDonation';

/** How long to wait for our own window to close before the phone or the marketing platform shows theirs. */
const DIALOG_CLOSE_MILLIS = 200;
const LEARN_MORE_MILLIS = 1500;

type Props = ScreenProps<{ voucher: Voucher }> & { brazeInstance: MarketingSdk };

/** What a member can do with a voucher: redeem it, send it to a friend, or donate it. */
export function MyRewardPage({ route, brazeInstance }: Props) {
  const { voucher } = route.params;
  const pictures = useRewardsContentfulImages();
  // Asked anew on each render and not read from the route, since the route's voucher is fixed at
  // navigation and the voucher may be used while this page is open.
  const isOffered = useIsOffered(voucher);
  const isInBasket = useIsInBasket(voucher);
  const isEndingSoon = getExpiryStatus(voucher, useNow()) === 'Expiry Soon';
  const donation = useDonation(voucher);
  const [asksForContacts, setAsksForContacts] = useState(false);
  // Holds the pending "learn more" timer in a ref, so that it outlives renders and can be
  // cancelled without causing one.
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Leaving the page within the delay cancels the event, so the marketing window does not come up
  // over another screen.
  useEffect(() => () => clearTimeout(timer.current), []);

  // The default covers two cases: the row for typing passes nothing, and a picked contact without
  // phone numbers gives undefined for phones[0]. Both open the next page with an empty field. The
  // row calls it through an arrow function, as the press event would otherwise arrive as the
  // number.
  const enterRecipient = (contactNumber = '') =>
    navigation.navigate(stackNavigation.EnterInformation, { voucher, contactNumber });

  function handleAllowContacts() {
    // Our own question has to be gone before the phone's contact picker is opened, hence the close
    // first and the delay after it.
    setAsksForContacts(false);
    setTimeout(() => {
      // An empty result leaves the member on this page without a message. Only a rejected promise
      // shows the dialog that asks to try again.
      pickContact().then(
        (contact) => contact && enterRecipient(contact.phones[0]),
        () => showMessage(translate('contactsNotOpened'), translate('contactsTryAgain')),
      );
    }, DIALOG_CLOSE_MILLIS);
  }

  function handleDonateLearnMorePress() {
    donation.close();
    // A second press starts the wait again, so two quick presses log one event and not two.
    clearTimeout(timer.current);
    // The event is logged before the flush is requested, so that it goes out with that flush and
    // does not wait for a later one.
    timer.current = setTimeout(() => {
      brazeInstance.logCustomEvent('donation_learn_more');
      brazeInstance.requestImmediateDataFlush();
    }, LEARN_MORE_MILLIS);
  }

  // The donation sheet needs both an open state and a voucher on offer, so it disappears by itself
  // as soon as the voucher is no longer offered. The basket is looked at only for a voucher not on
  // offer, to choose between its text and button and those for a voucher that is gone. Redeeming
  // passes an empty object if the voucher carries no item, so the list still has one entry.
  return (
    <Page title={translate('myReward')} testID="page-myReward">
      <VoucherPicture voucher={voucher} ground={pictures.rewardsRewardCardBackgroundUri} />
      <View style={styles.about}>
        {isOffered && isEndingSoon && <Pill label={translate('expiringSoon')} />}
        <Txt look="heading" isCentred>
          {titleOf(voucher)}
        </Txt>
        {isOffered && voucher.end !== undefined && (
          <View style={styles.end}>
            <Clock size={14} color={colors.DARK_GRAY} />
            <Txt look="detail" tone="grey">
              {formatEndDateLabel(voucher, translate('expires'))}
            </Txt>
          </View>
        )}
      </View>
      {isOffered ? (
        <View style={styles.choices}>
          <ChoiceRow
            icon={pictures.rewardsRewardUri}
            iconSize={40}
            title={translate('redeemReward')}
            subtitle={translate('useRewardYourself')}
            onPress={() => openProduct(voucher.code, [voucher.item ?? {}])}
            testID="btn-redeemReward"
          />
          <ChoiceRow
            icon={pictures.rewardsUserGroupUri}
            iconSize={40}
            title={translate('enterDetails')}
            subtitle={translate('sendRewardFriend')}
            onPress={() => enterRecipient()}
            testID="btn-enterRecipient"
          />
          <ChoiceRow
            icon={pictures.rewardsCallUri}
            iconSize={40}
            title={translate('chooseContacts')}
            subtitle={translate('sendRewardContact')}
            onPress={() => setAsksForContacts(true)}
            testID="btn-chooseContact"
          />
          <ChoiceRow
            icon={pictures.rewardsAddLumenUri}
            iconSize={40}
            title={translate('donateAddLumen')}
            subtitle={translate('donateReward')}
            onPress={donation.open}
            testID="btn-donateReward"
          />
        </View>
      ) : (
        <>
          <Txt look="detail" tone="grey" isCentred>
            {translate(isInBasket ? 'rewardInBasket' : 'rewardGone')}
          </Txt>
          {isInBasket ? (
            <PillButton
              label={translate('viewCart')}
              onPress={() => navigation.navigate(tabNavigation.Cart)}
              testID="btn-rewardToCart"
            />
          ) : (
            <PillButton
              label={translate('myCollection')}
              onPress={() => navigation.navigate(stackNavigation.MyCollection)}
              testID="btn-backToCollection"
            />
          )}
        </>
      )}
      {donation.isOpen && isOffered && (
        <DonateToAddLumenBottomSheet
          voucher={voucher}
          ground={pictures.rewardsRewardCardBackgroundUri}
          logo={pictures.rewardsDonateCardAddLumenUri}
          errorMessage={donation.errorMessage}
          isLoading={donation.isRunning}
          onClose={donation.close}
          onDonatePress={donation.donate}
          onLearnMorePress={handleDonateLearnMorePress}
        />
      )}
      {asksForContacts && (
        <ChooseContactsPermissionModal
          onAllowPress={handleAllowContacts}
          onDontAllowPress={() => setAsksForContacts(false)}
        />
      )}
    </Page>
  );
}

/**
 * The heading block and the end date are centred, while the choices keep the full width of the
 * page.
 */
const styles = StyleSheet.create({
  about: { alignItems: 'center', gap: 6 },
  end: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  choices: { gap: 12 },
});
