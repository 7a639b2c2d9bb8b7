/*
 * Shows the gateway's card page inside the app and acts on the messages it posts. The page gets
 * the language and the saved cards in its address. Its answer either closes the screen, leads to
 * the error page or carries the token on to the screen that saves it.
 */
import { useState } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { replayPrivacy } from '@/components/sessionReplay';
import { GP_ADD_NEWCARD_PWA_COMPONENT } from '@/config/appConstants';
import { buildKey } from '@/config/build';
import { parseMessage } from '@/platform/paymentKits/testSheet';
import { WebPage } from '@/platform/webPage';
import type { TokenisedCard } from '@/records/payment';
import { popUpNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { selectProfile } from '@/store/selectors';
import { getLanguage, translate } from '@/utils/language/translation';

import { looks } from '../components/looks';
import { cardValidationFailed } from '../savedCards/adding';

type Message = { cancel?: boolean; error?: boolean; success?: TokenisedCard } | null;

/** The gateway's page on which a card is typed. The app gets a token of it, never the card. */
export function AddNewCardComponent({ navigation }: ScreenProps) {
  const { savedCards } = useSelector(selectProfile);
  // The initialiser runs once, so a later change of the saved cards does not alter the address
  // under a half-filled form. Encoding keeps the JSON's quotes and ampersands from breaking the
  // query.
  const [uri] = useState(
    `${buildKey('APP_API_BASE_URL')}${GP_ADD_NEWCARD_PWA_COMPONENT}?language=${encodeURIComponent(getLanguage())}&savedCards=${encodeURIComponent(JSON.stringify(savedCards))}`,
  );

  const hear = (text: string) => {
    // Cancelling is looked at first and wins over an error in the same message. A null message
    // counts as a failure, and one that fits no case is ignored.
    const message = parseMessage<Message>(text);
    if (message?.cancel) navigation.goBack();
    else if (message === null || message?.error) cardValidationFailed();
    else if (message?.success?.globalPaymentsOneTimeResponse)
      navigation.replace(popUpNavigation.ModalCardValidationProcessing, {
        checkoutDetails: message.success,
      });
  };
  return (
    <SafeAreaView style={looks.page} {...replayPrivacy('fs-exclude')}>
      <WebPage
        uri={uri}
        title={translate('pageTitleNewCard')}
        onMessage={hear}
        onError={cardValidationFailed}
        mustReport
        style={looks.fill}
      />
    </SafeAreaView>
  );
}
