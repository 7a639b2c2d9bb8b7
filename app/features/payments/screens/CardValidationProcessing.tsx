/*
 * Shows a waiting page while the new card is saved, then leaves for the list of cards or the error
 * page. Saving begins on mount, without a press, and its result alone picks the way out; the bar's
 * 1.5 seconds have no part in it.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAttempt } from '@/components/hooks/useAttempt';
import { FillingBar } from '@/components/loading/FillingBar';
import { Txt } from '@/components/texts/Txt';
import type { TokenisedCard } from '@/records/payment';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { looks } from '../components/looks';
import { cardValidationFailed, navigateBackToPaymentMethods, saveCard } from '../savedCards/adding';

/** Saves the card that the gateway's page has made a token of, once. */
export function CardValidationProcessing({
  route,
}: ScreenProps<{ checkoutDetails?: TokenisedCard }>) {
  const { run } = useAttempt();
  const save = useEffectEvent(() =>
    run(async (isWanted) => {
      // Without card details an empty object is sent on, so the outcome still comes from
      // `saveCard`.
      const isSaved = await saveCard(route.params.checkoutDetails ?? {});
      // The wait can be long, so `isWanted` is asked only after it. If it says no, nothing is
      // opened, but the saving has still taken place.
      if (isWanted()) (isSaved ? navigateBackToPaymentMethods : cardValidationFailed)();
    }),
  );
  // The empty list keeps a redraw from sending the same token again.
  useEffect(() => void save(), []);

  return (
    <View style={[looks.fill, looks.content, looks.middle, styles.dark]}>
      <Txt look="heading" tone="white" isCentred>
        {translate('cardValidatingTitle')}
      </Txt>
      <FillingBar millis={1500} style={styles.bar} />
      <Txt look="title" tone="white" isCentred>
        {translate('newCardText')}
      </Txt>
      <Txt tone="white" isCentred>
        {translate('cardValidationDesc')}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  dark: { backgroundColor: colors.BRAND_BLACK },
  bar: { width: 300 },
});
