/*
 * Lets the customer pick one of the allowed tenders and returns the chosen way of paying to the
 * screen that opened it. The tenders pass through a filter that needs display content and, for
 * Google Pay, a ready UPI app. The choice is either what the customer picked or a default worked
 * out on each render, and wayOf turns it into the result that the button hands to finish.
 */
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ErrorLine } from '@/components/inputs/ErrorLine';
import { paymentWords } from '@/config/sharedConstants/paymentWords';
import type { ScreenProps } from '@/routes/screen';
import { useTenantValue } from '@/store/tenant';
import { checkIsAppUpiReady } from '@/utils/device/devicePermissions';
import { translate } from '@/utils/language/translation';

import { looks } from '../components/looks';
import { WideButton } from '../components/parts';
import { type Errand, useErrand } from '../errand';
import { type Choice, wayOf } from '../rules/choice';
import type { WayOfPaying } from '../rules/way';
import { TenderRows } from '../section/TenderRows';
import { selectProvider } from '../stateAccess';
import type { TenderQuestion } from '../tenders/chooseTender';
import { tenderNameOf } from '../tenders/content';
import { useTenders } from '../tenders/useTenders';

/** India's list of tenders. It pays nothing: it hands back the way of paying. */
export function PaymentTenders(props: ScreenProps<Errand<TenderQuestion, WayOfPaying>>) {
  const [{ allowedTenders, total, paymentType, way: before, isReorder }, finish] = useErrand(props);
  const provider = useSelector(selectProvider);
  const supportGPay = useTenantValue('componentOptions.payment.supportGPay', false);
  const content = useTenders();
  // False until the device has answered, so a Google Pay row can appear a moment after the others.
  const [isAppUpiReady, setUpiReady] = useState(false);
  // Starts from the way chosen on an earlier visit, with its details. Without one it stays
  // undefined until the customer picks a row.
  const [held, choose] = useState<Choice | undefined>(
    before && { tender: before.tenderType, details: before },
  );
  useEffect(() => void checkIsAppUpiReady(supportGPay).then(setUpiReady), [supportGPay]);

  const tenders = allowedTenders.flatMap((tender) => {
    const display = content.displayFor(tender);
    const isOffered =
      Boolean(display.displayName || display.title) &&
      (isAppUpiReady || content.wordFor(tender) !== paymentWords.googlePay);
    // flatMap drops an empty array, so this removes the tender from the list.
    if (!isOffered) return [];
    return content.isSilent ? tender : tenderNameOf(tender, display);
  });
  // Prefers the tender that matches paymentType, ignoring case, and otherwise takes the first row.
  const first =
    tenders.find((tender) => tender.toLowerCase() === paymentType?.toLowerCase()) ?? tenders[0];
  // The default is not stored, so it can still change when the list does, for example once Google
  // Pay joins it. A pick by the customer wins over it.
  const choice = held ?? (first ? { tender: first } : undefined);
  // Undefined while the choice is not complete enough to pay with, and the button is disabled for
  // that time.
  const way = wayOf(choice, provider, choice && content.wordFor(choice.tender));

  return (
    <View style={looks.page}>
      <ScrollView
        contentContainerStyle={[looks.content, looks.stack]}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <TenderRows
          tenders={tenders}
          content={content}
          provider={provider}
          choice={choice}
          onChoose={choose}
          total={total}
        />
        {content.entries && tenders.length === 0 && (
          <ErrorLine message={translate('noPaymentOptionAvailable')} />
        )}
      </ScrollView>
      <View style={looks.content}>
        <WideButton
          text={translate(isReorder ? 'confirm' : 'Submit')}
          disabled={!way}
          onPress={() => finish(way)}
          testID="btn-confirmTender"
        />
      </View>
    </View>
  );
}
