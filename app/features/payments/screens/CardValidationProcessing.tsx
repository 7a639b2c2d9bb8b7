import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { SectionHeading } from '@/components/SectionHeading';
import { useAttempt } from '@/components/useAttempt';
import type { TokenisedCard } from '@/records/payment';
import type { ScreenProps } from '@/routes/screen';
import { translate } from '@/utils/translation';

import { looks } from '../components/looks';
import { cardValidationFailed, navigateBackToPaymentMethods, saveCard } from '../savedCards/adding';
import { Waiting } from '../section/frame';

/** Saves the card that the gateway's page has made a token of, once. */
export function CardValidationProcessing({
  route,
}: ScreenProps<{ checkoutDetails?: TokenisedCard }>) {
  const { run } = useAttempt();
  const save = useEffectEvent(() =>
    run(async (isWanted) => {
      const isSaved = await saveCard(route.params.checkoutDetails ?? {});
      if (isWanted()) (isSaved ? navigateBackToPaymentMethods : cardValidationFailed)();
    }),
  );
  useEffect(() => void save(), []);

  return (
    <View style={[looks.page, looks.content, styles.middle]}>
      <Text style={looks.small()}>{translate('cardValidatingTitle')}</Text>
      <Waiting />
      <SectionHeading title={translate('newCardText')} />
      <Text style={[looks.text(), looks.centred]}>{translate('cardValidationDesc')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ middle: { alignItems: 'center', justifyContent: 'center' } });
