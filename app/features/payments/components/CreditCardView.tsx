/*
 * Draws the form for a credit card and tells its parent whether the card can be used. The typed
 * texts are the state; `readCard` turns them into a card and its errors, on every render for the
 * display and on every change for the parent. The tenant's card rules set the lengths and masks,
 * and may be absent. A field's error exists as soon as `readCard` finds it but is held back until
 * the customer could have finished typing.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { CARD_TYPES } from '@/components/pictures/iconTables';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { useTenant } from '@/store/tenant';
import { digitsOf } from '@/utils/digits';
import { translate } from '@/utils/language/translation';

import { type CardTexts, readCard } from '../rules/cards';
import type { CardInfo } from '../rules/way';
import { looks } from './looks';
import { DigitsField } from './parts';

interface Props {
  creditCardInfo?: CardInfo;
  /** Called after every change, with the card or, while it is incomplete, with nothing. */
  setCreditCardInfo: (card: CardInfo | undefined) => void;
  isDgftView?: boolean;
}

/**
 * The given card only fills the fields on the first render; a later change of that prop does not
 * reach them.
 */
export function CreditCardView({ creditCardInfo: given, setCreditCardInfo, isDgftView }: Props) {
  const { payment, checkout } = useTenant().componentOptions;
  const rules = payment.cardValidation;
  // Some countries type the year with two digits: the field would cut a longer one at its end.
  const yearDigits = (rules?.expiryDateLength ?? 6) - 2;
  // With an `expiryDateLength` of 4, two digits are left for the year, so month 05 and year 2027
  // become 05/27.
  const [texts, setTexts] = useState<CardTexts>({
    name: given?.name ?? '',
    cardNumber: given?.cardNum ?? '',
    mmdd: given ? `${given.month}/${given.year.slice(-yearDigits)}` : '',
    cvv: given?.cvv ?? '',
  });
  // A field shows its error once the customer has left it, or once it is full.
  const [leftFields, setLeftFields] = useState<string[]>([]);
  const read = (typed: CardTexts) =>
    readCard(typed, rules ?? {}, new Date(), isDgftView ? checkout.nameOnCardRegex : undefined);
  const { cardInfo, errors } = read(texts);
  // Kept apart from `cardInfo`, since it is not updated while the number is empty: the last
  // brand's picture then stays.
  const [cardType, setCardType] = useState(cardInfo.cardType);
  const brand = CARD_TYPES().find(({ key }) => key === cardType);

  const field = (key: keyof CardTexts) => ({
    value: texts[key],
    onBlur: () => setLeftFields([...leftFields, key]),
    // `texts` still holds the old value until the next render, so the new texts are put together
    // first and read directly. One change that makes the card incomplete takes it away from the
    // parent at once.
    onChangeText: (text: string) => {
      const typed = { ...texts, [key]: text };
      const card = read(typed);
      setTexts(typed);
      if (typed.cardNumber) setCardType(card.cardInfo.cardType);
      setCreditCardInfo(card.enableSubmit ? card.cardInfo : undefined);
    },
  });
  // The name and the security code are left out and so wait until they are left. With an expiry
  // length of 4, 05/2 shows no error yet, while 05/27 does if it is wrong.
  const isFull: Partial<Record<keyof CardTexts, boolean>> = {
    cardNumber: cardInfo.cardNum.length === rules?.maxCardNumberLength,
    mmdd: digitsOf(texts.mmdd).length === rules?.expiryDateLength,
  };
  // Gives the key of a text, not the text: `DigitsField` translates it itself, while the name
  // field is handed a translated message.
  const errorOf = (key: keyof CardTexts) =>
    (leftFields.includes(key) || isFull[key]) && errors[key];

  return (
    <View>
      <Txt look="note" tone="grey">
        {translate(isDgftView ? 'creditCardDetails' : 'mandatorynote')}
      </Txt>
      <TextInputWithRightImageComponent
        {...field('name')}
        placeHolderText={translate('nameOnCardText')}
        showMandatory={false}
        errorFlag={Boolean(errorOf('name'))}
        errorMessage={errors.name && translate(errors.name)}
        fsClass="fs-exclude"
      />
      <DigitsField
        {...field('cardNumber')}
        name={translate('cardNumberText')}
        mask={rules?.creditCardNumberMask}
        error={errorOf('cardNumber')}
        beside={
          brand && (
            <VynImage
              source={brand.image}
              isSvgImage
              svgWidth={36}
              svgHeight={24}
              accessibilityLabel={brand.key}
            />
          )
        }
      />
      <View style={looks.columns}>
        <View style={looks.fill}>
          <DigitsField
            {...field('mmdd')}
            name={translate(isDgftView ? 'mmddText' : 'cardExpiry')}
            mask={rules?.expiryMask}
            error={errorOf('mmdd')}
          />
        </View>
        <View style={looks.fill}>
          <DigitsField
            {...field('cvv')}
            name={translate('cvvText')}
            mask={rules?.cvvMask}
            error={errorOf('cvv')}
            secureTextEntry
          />
        </View>
      </View>
    </View>
  );
}
