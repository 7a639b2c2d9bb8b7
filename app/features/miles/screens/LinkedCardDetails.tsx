/*
 * Shows one linked card, picked by the route's cardType, with its balance or points, its number
 * and a button to unlink it. The prepaid card's balance is read from the vynLinkingData already in
 * the miles state, while the points of the other two cards are asked for through usePoints.
 * Pressing the unlink button only opens the confirmation modal, and what the modal hands to
 * handleClose decides whether the page is left.
 */
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { BrandMark } from '@/components/pictures/BrandMark';
import { replayPrivacy } from '@/components/sessionReplay';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { configKeyCatalogue } from '@/config/keys';
import type { CardType } from '@/records/miles';
import navigationService from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { InformationNotification } from '../components/InformationNotification';
import { layout, sized } from '../components/parts';
import { AboutCardLink } from '../linkage/AboutCardLink';
import { UnLinkConfirmatiomModal } from '../linkage/UnLinkConfirmatiomModal';
import { DEFAULT_FAILURE, pontaNumber, RAKUTEN_PENDING } from '../rules/cards';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { openConfiguredPage } from '../steps/pages';
import { usePoints } from './usePoints';

/**
 * These are translation keys. Fact also builds its test ID from the title, so the number of a
 * ponta card is found as card-pontaCardNumber.
 */
const idLabels = { vyn: 'ID', ponta: 'pontaCardNumber', rakuten: 'rakutenCardNumber' };

/**
 * A plain string gets the large strong text and a test ID; any other child, such as the spinner or
 * a notice, is drawn as it is.
 */
const Fact = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.fact} {...replayPrivacy('fs-mask')}>
    <Txt>{translate(title)}</Txt>
    {typeof children === 'string' ? (
      <Txt look="strong" style={sized(22)} testID={`card-${title}`}>
        {children}
      </Txt>
    ) : (
      children
    )}
  </View>
);

export function LinkedCardDetails({ route }: ScreenProps<{ cardType?: CardType } | undefined>) {
  // A route without params stands for the prepaid card.
  const cardType = route.params?.cardType ?? 'vyn';
  const { userMiles, vynLinkingData } = useSelector(selectMileage);
  const { VYN_Card, PontaId, RakutenId } = userMiles;
  const hidesRakutenId = useTenantValue('hideRakutenIdInDetails', false);
  const [isAsking, setAsking] = useState(false);
  // Hooks have to run on every render, so this one is called for the prepaid card too; it then
  // asks for nothing, and its result is not used below.
  const { isWaiting, points, isClosed } = usePoints(
    cardType,
    cardType === 'ponta' ? PontaId : RakutenId,
  );

  const isPrepaid = cardType === 'vyn';
  // A balance of 0 becomes '0' and is shown, while a missing one becomes '' and hides its row.
  const balance = String(vynLinkingData?.BalanceAfter ?? '');
  // The entries for all three cards are built first and one is picked by cardType. While the
  // rakuten link is pending, a translated word takes the place of the number; with the tenant's
  // flag set the entry is false, which hides the row.
  const cardNumber = {
    vyn: VYN_Card,
    ponta: pontaNumber(PontaId),
    rakuten: !hidesRakutenId && (RakutenId === RAKUTEN_PENDING ? translate('linking') : RakutenId),
  }[cardType];

  // For points, the order is waiting, then maintenance, then the value. Points come as a string,
  // so a balance of 0 is '0', which is truthy and shown; only '' falls through to the failure
  // notice.
  return (
    <ScrollView style={layout.page} contentContainerStyle={layout.content}>
      <BrandMark style={layout.centred} />
      <View style={layout.panel}>
        {isPrepaid && balance !== '' && <Fact title="balance">{balance}</Fact>}
        {!isPrepaid && (
          <Fact title="availablePoints">
            {isWaiting ? (
              <ActivityIndicator color={colors.RED} aria-label={translate('loading')} />
            ) : isClosed ? (
              <InformationNotification msg="rakutenPointsMaintenance" />
            ) : (
              points || <InformationNotification msg={DEFAULT_FAILURE} />
            )}
          </Fact>
        )}
        {cardNumber ? <Fact title={idLabels[cardType]}>{cardNumber}</Fact> : null}
      </View>
      {isPrepaid && (
        <View style={styles.transfer}>
          <TextLink
            text={translate('transferTheBalance')}
            tone="red"
            onPress={() =>
              openConfiguredPage(configKeyCatalogue.VYN_CARD_LINK_PAGE, (page) => page)
            }
            testID="vynLinkPage"
          />
        </View>
      )}
      <ActionButton
        text={translate('unlinkCard')}
        onPress={() => setAsking(true)}
        testID="UnLink"
      />
      {isPrepaid && <AboutCardLink testID="vynAboutPage" />}
      {isAsking && (
        <UnLinkConfirmatiomModal
          cardType={cardType}
          confirmationMsg={translate('AreYouSureYouWantToUnlinThisCardFromYourAccount')}
          handleClose={(isUnlinking) => {
            // The modal goes away on either answer, but the page is left only when the card is
            // being unlinked.
            setAsking(false);
            if (isUnlinking) navigationService.navigateBack();
          }}
        />
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fact: { alignItems: 'flex-start', gap: 4 },
  transfer: { alignItems: 'flex-end' },
});
