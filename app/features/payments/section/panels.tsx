/*
 * Holds the forms that collect what a chosen tender still needs, such as a card, a phone number, a
 * UPI app or a bank. TenderRows looks one up in `panels` and stores what it reports as the details
 * of the choice. Some panels report on a press or on input; those whose answer can become invalid
 * by itself use useReport, which also sends undefined to withdraw an earlier report.
 */
import { type ComponentType, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { ErrorLine } from '@/components/inputs/ErrorLine';
import { FieldButton } from '@/components/inputs/FieldButton';
import { nationalNumber } from '@/components/inputs/phoneNumber';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { Txt } from '@/components/texts/Txt';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import type { Bank } from '@/records/payment';
import { selectProfile } from '@/store/selectors';
import { useTenant, useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { getNetbankingConfigurations, getOtherWalletsList } from '../actions';
import { CreditCardView } from '../components/CreditCardView';
import { looks } from '../components/looks';
import { ChoiceRow, DigitsField, TenderPicture } from '../components/parts';
import { GiftCardView } from '../giftCards/GiftCardView';
import { getUpiAppName, getUpiIntentPackageDetails, type UpiApp } from '../pay/upiApps';
import { covers, giftCardAtCheckout } from '../rules/cards';
import type { Details, Panel } from '../rules/choice';
import { ask, caller, selectProvider } from '../stateAccess';
import { pictureOf, type TenderDisplay } from '../tenders/content';
import { BankCardPanel } from './BankCardPanel';
import { Waiting } from './frame';

/**
 * A panel opens under a chosen tender and asks for what that needs. `onChange` gets this once it is
 * complete, and nothing before.
 */
export interface PanelProps {
  /**
   * What was reported last, or undefined while that is incomplete. Panels with their own state
   * read it only when they mount.
   */
  details: Details;
  onChange: (details: Details) => void;
  display: TenderDisplay;
  total: number;
  orderId?: string;
  guestPhone?: string;
}

/** For panels whose details also change without a press, with the total for instance. */
function useReport(onChange: PanelProps['onChange'], details: Details) {
  // Reads the latest callback and details without making either a reason to run the effect again.
  const report = useEffectEvent(() => onChange(details));
  // Details are often a new object on each render. Comparing them by reference would report every
  // time, and since a report changes the parent's state, that would go round without end. The text
  // changes only with the content, and undefined gives undefined.
  const fingerprint = JSON.stringify(details);
  useEffect(() => void report(), [fingerprint]);
}

function CardPanel({ details, onChange }: PanelProps) {
  const isDgftView = useSelector(selectProvider) === words.japanpayments;
  // An undefined card is passed on as it is, which withdraws the details; wrapping it would report
  // an object without a card.
  return (
    <CreditCardView
      creditCardInfo={details?.card}
      isDgftView={isDgftView}
      setCreditCardInfo={(card) => onChange(card && { card })}
    />
  );
}

function MobileNumberComponent({ guestPhone, onChange }: PanelProps) {
  const { accountSettings, checkout } = useTenant().componentOptions;
  const ownNumber = useSelector(selectProfile).basic.phone ?? '';
  // The guest's number comes before the member's own, and both serve only as the starting value.
  const [number, setNumber] = useState(nationalNumber(guestPhone ?? ownNumber));
  // A number filled in beforehand counts as left, so its error shows at once. An empty field waits
  // until it is left or enough digits are typed.
  const [wasLeft, setLeft] = useState(number !== '');
  // With a required length of 10, nine digits report undefined, and the tenth reports the number
  // if the pattern fits too.
  const isValid =
    number.length === checkout.phoneNumberLength && checkout.phoneNumberRegExp.test(number);
  useReport(onChange, isValid ? { walletNumber: number } : undefined);
  return (
    <View>
      <Txt look="note" tone="grey">
        {translate('smsOneTimePassword')}
      </Txt>
      <DigitsField
        name={translate('mobileNumberWithAstrick')}
        mask={accountSettings.phoneNumberMask}
        isPhone
        value={number}
        onChangeText={(_text, digits) => setNumber(digits)}
        onBlur={() => setLeft(true)}
        error={
          (wasLeft || number.length >= checkout.phoneNumberLength) &&
          !isValid &&
          'mobileErrorMessage'
        }
        fsClass="fs-mask"
        beside={
          number !== '' && (
            <FieldButton
              source={Images.darkCancel}
              isSvgImage
              size={15}
              onPress={() => setNumber('')}
            />
          )
        }
      />
    </View>
  );
}

function OwnGiftCard({ total, onChange }: PanelProps) {
  const { rupeeIcon, currencyConversionFactor = 1 } = useTenant();
  const { cardBalance } = useSelector(
    (state: RootState) => state.paymentsReducer.giftCardbalanceResponse,
  );
  const isEnough = covers(cardBalance, total, currencyConversionFactor);
  // There is nothing to enter, so an empty object means complete. If the total rises above the
  // balance, the report changes from {} to undefined.
  useReport(onChange, isEnough ? {} : undefined);
  return (
    <View>
      <Txt look="name">{`${translate('balance')}: ${rupeeIcon}${cardBalance}`}</Txt>
      {!isEnough && <ErrorLine message={translate('giftCardError')} />}
    </View>
  );
}

function GiftCardPanel({ details, total, onChange }: PanelProps) {
  const factor = useTenantValue('currencyConversionFactor', 1);
  // Kept here as well as in the choice, so that a card whose balance no longer covers the total
  // stays on the screen while its report is withdrawn.
  const [card, setCard] = useState(details?.giftCard);
  useReport(onChange, card && covers(card.balance, total, factor) ? { giftCard: card } : undefined);
  return (
    <GiftCardView
      rule={giftCardAtCheckout}
      totalPrice={total}
      giftCardInfo={card}
      setGiftCardInfo={setCard}
    />
  );
}

function AvailableUpiOptions({ details, display, onChange }: PanelProps) {
  const choosesFirst = useTenantValue('componentOptions.app.checkout.UPIPreSelect', false);
  const [apps, setApps] = useState<UpiApp[]>();
  const [pressed, setPressed] = useState(details?.upiApp?.title);
  // A failed lookup ends as an empty list, which shows the error line instead of waiting for ever.
  useEffect(() => void getUpiIntentPackageDetails().then(setApps, () => setApps([])), []);

  // Keeps the order of the content and drops options whose app was not found on the device: of
  // three options with two apps found, two rows remain.
  const options = display.upiOptions.flatMap(({ fields }) => {
    const app = apps?.find(
      ({ applicationName }) => applicationName === getUpiAppName(fields.title),
    );
    return app ? [{ ...fields, packageName: app.packageName }] : [];
  });
  // A pressed title that is no longer among the options falls back to the first one, or to none,
  // depending on the setting.
  const chosen =
    options.find(({ title }) => title === pressed) ?? (choosesFirst ? options[0] : undefined);
  // Also reports a first option that nobody pressed. The details name phonepe as the tender type,
  // whichever app was picked.
  useReport(
    onChange,
    chosen && {
      tenderType: words.phonepe,
      upiApp: { title: chosen.title, packageName: chosen.packageName },
    },
  );

  // Undefined means the lookup is still running; an empty list means it has ended without a
  // result.
  if (!apps) return <Waiting />;
  if (options.length === 0)
    return <ErrorLine message={translate('phonePeUPIAppsUnavailableError')} />;
  return (
    <View style={looks.stack}>
      {options.map(({ title, mobileImage }) => (
        <ChoiceRow
          key={title}
          name={title}
          picture={<TenderPicture {...pictureOf(mobileImage?.fields?.file)} />}
          isChosen={title === chosen?.title}
          onPress={() => setPressed(title)}
          testID="btn-upiApp"
        />
      ))}
    </View>
  );
}

function NetBankingView({
  details,
  onChange,
  request,
  heading,
}: PanelProps & { request: typeof getOtherWalletsList; heading: string }) {
  // Undefined while loading, null after a failure, otherwise the list. During a retry it stays
  // null, so the notice remains until the answer is in.
  const [banks, setBanks] = useState<Bank[] | null>();
  const load = () =>
    ask<Bank[]>(request(caller())).then((answer) => {
      // Sorted as a copy, because sort works in place and would reorder the answer's own array.
      // Anything that is not an array counts as a failure.
      setBanks(
        answer.ok && Array.isArray(answer.response)
          ? [...answer.response].sort((a, b) => a.displayOrder - b.displayOrder)
          : null,
      );
    });
  const open = useEffectEvent(() => void load());
  useEffect(() => void open(), []);

  // Must come before the check for a missing list, which null would also meet and so show the
  // spinner.
  if (banks === null)
    return (
      <RetryNotice
        text={translate('paymentPartNotLoaded')}
        onRetry={load}
        testID="btn-retryBanks"
      />
    );
  if (!banks) return <Waiting />;
  return (
    <View style={looks.stack}>
      <Txt look="note" tone="grey">
        {translate(heading)}
      </Txt>
      {banks.map(({ bankId, bankName }) => (
        <ChoiceRow
          key={bankId}
          name={bankName}
          isChosen={bankId === details?.bank?.bankId}
          onPress={() => onChange({ bank: { bankId, bankName } })}
          testID="btn-bank"
        />
      ))}
    </View>
  );
}

/**
 * The Record type makes the compiler ask for an entry for each Panel name.
 */
export const panels: Record<Panel, ComponentType<PanelProps>> = {
  card: CardPanel,
  bankCardPage: BankCardPanel,
  walletNumber: MobileNumberComponent,
  ownGiftCard: OwnGiftCard,
  giftCard: GiftCardPanel,
  upiApps: AvailableUpiOptions,
  // Defined once here and not while rendering: a new function each time would be a new component
  // to React, which would mount it again and request the banks again.
  banks: (props) => (
    <NetBankingView
      {...props}
      request={getNetbankingConfigurations}
      heading="selectYourBankHeader"
    />
  ),
  wallets: (props) => (
    <NetBankingView {...props} request={getOtherWalletsList} heading="selectYourWalletHeader" />
  ),
};
