/*
 * Shows the gift card screen of a customer who is not paying for an order with the card. The
 * card's own fields and their reset belong to GiftCardView, which works by the rule
 * giftCardOnItsOwn. It calls the child function with a flag that says whether input is open, and
 * the email field follows that flag.
 */
import { useState } from 'react';
import { ScrollView } from 'react-native';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { emailRegex } from '@/config/expressions';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { looks } from '../components/looks';
import { GiftCardView } from '../giftCards/GiftCardView';
import { giftCardOnItsOwn } from '../rules/cards';

export function CheckBalance() {
  const { checkBalance, checkout } = useTenant().componentOptions;
  // Held here, outside GiftCardView, so onReset has to empty it. An empty address raises no error
  // because the field is optional; a non-empty one must match emailRegex.
  const [email, setEmail] = useState('');
  return (
    <ScrollView
      style={looks.page}
      contentContainerStyle={looks.content}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      <SectionHeading title={translate('giftCardInformation')} />
      <GiftCardView rule={giftCardOnItsOwn} onReset={() => setEmail('')}>
        {(editable) =>
          !checkBalance?.emaildisbledFlag && (
            <TextInputWithRightImageComponent
              placeHolderText={translate('optionalEmailAddress')}
              showMandatory={false}
              isDisabled={!editable}
              value={email}
              onChangeText={setEmail}
              maxLength={checkout.emailCharacterLimit}
              errorFlag={email !== '' && !emailRegex.test(email)}
              errorMessage={translate('invalidEmailErrMsg')}
            />
          )
        }
      </GiftCardView>
    </ScrollView>
  );
}
