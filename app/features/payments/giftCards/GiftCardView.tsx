/*
 * Lets a customer type a gift card's number and PIN, asks for the balance and hands the checked
 * card to the parent. Each render runs `rule` over both values: its errors disable the check, and
 * show under a field once the customer has left it. The answer is kept in `known`, which decides
 * whether the fields are locked and whether the balance, the shortfall message or the dialog for
 * an inactive card appears. Within the view only `reset` empties `known`, and it tells the parent
 * too.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { useAttempt } from '@/components/hooks/useAttempt';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { LiveText } from '@/components/messages/LiveText';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { paymentWords } from '@/config/sharedConstants/paymentWords';
import type { GiftCardBalance } from '@/records/payment';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { checkGiftCardBalance, clearGiftcardBalanceAction } from '../actions';
import { looks } from '../components/looks';
import { DigitsField, LinkButton, WideButton } from '../components/parts';
import { covers, type GiftCardRule } from '../rules/cards';
import type { CheckedGiftCard } from '../rules/way';
import { ask, caller, send } from '../stateAccess';

interface Props {
  /**
   * Gives the number's error first and the PIN's second; either one, when truthy, disables the
   * check.
   */
  rule: GiftCardRule;
  /** Minor units that the card has to cover. */
  totalPrice?: number;
  /** A card that was checked before. */
  giftCardInfo?: CheckedGiftCard;
  /** Called with the card once its balance is known, and with nothing when the customer resets it. */
  setGiftCardInfo?: (card: CheckedGiftCard | undefined) => void;
  /**
   * Runs within `reset`, after `setGiftCardInfo` has been given undefined.
   */
  onReset?: () => void;
  /** Further fields, which lock with the others. */
  children?: (editable: boolean) => ReactNode;
}

/**
 * Drawn only while the card is inactive, and its one button runs `reset`. That empties `known`,
 * which is what takes the dialog off the screen.
 */
const InvalidBalanceModal = ({ onPress }: { onPress: () => void }) => (
  <ModalViewComponent
    isVisibleModal
    showSingleButton
    cancelText={translate('feedbackSuccessOk')}
    cancelConfirmation={onPress}
    descriptionView={
      <View style={looks.stack}>
        <SectionHeading title={translate('ecard')} />
        <Txt look="name">{translate('invalidcardNumber')}</Txt>
      </View>
    }
  />
);

/**
 * A gift card's number and PIN, and its balance. Once the balance is known the fields are locked, so
 * that it always belongs to the number above it.
 */
export function GiftCardView({
  rule,
  totalPrice,
  giftCardInfo,
  setGiftCardInfo,
  onReset,
  children,
}: Props) {
  const { componentOptions, rupeeIcon, currencyConversionFactor = 1 } = useTenant();
  const rules = componentOptions.payment.cardValidation;
  // The props only seed the state: a `giftCardInfo` that changes later does not alter the fields.
  const [cardNum, setCardNum] = useState(giftCardInfo?.cardNum ?? '');
  const [pin, setPin] = useState(giftCardInfo?.pin ?? '');
  // Turned on when a field loses focus, so that a half-typed number is not reported as wrong.
  const [leftFields, setLeftFields] = useState({ number: false, pin: false });
  // A card that was checked before starts out locked with its balance. It has no `cardStatus`
  // here, so it is not taken for an inactive one.
  const [known, setKnown] = useState<GiftCardBalance | undefined>(
    giftCardInfo && { cardBalance: giftCardInfo.balance },
  );
  // A translation key; the empty string means that there is nothing to report.
  const [problem, setProblem] = useState('');
  const { run, isRunning } = useAttempt();
  const [numberError, pinError] = rule(cardNum, pin, rules ?? {});
  const isInactive = known?.cardStatus === paymentWords.inActive;
  const editable = !known && !isRunning;

  // The fields are locked while this runs, so the number and PIN captured here still match what is
  // on the screen when the answer comes.
  const check = () =>
    run(async (isWanted) => {
      setProblem('');
      const answer = await ask<GiftCardBalance, { isWrongCard: boolean }>(
        checkGiftCardBalance({ ...caller(), body: { cardNumber: cardNum, cardPin: pin } }),
      );
      // A late answer must change neither this view nor the parent's card.
      if (!isWanted()) return;
      // `known` stays as it was, so after a failed first check the fields open again for a
      // correction.
      if (!answer.ok)
        return setProblem(answer.response?.isWrongCard ? 'giftCardNotFound' : 'giftCardNotChecked');
      // An answer without a balance counts as 0, as it does in the balance line below.
      const { cardStatus, cardBalance: balance = 0 } = answer.response;
      setKnown(answer.response);
      // An inactive card is kept in `known` for the dialog, but the parent gets undefined and so
      // cannot pay with it.
      setGiftCardInfo?.(
        cardStatus === paymentWords.inActive ? undefined : { cardNum, pin, balance },
      );
    });

  const reset = () => {
    setCardNum('');
    setPin('');
    // Without this the emptied fields would show their errors at once.
    setLeftFields({ number: false, pin: false });
    setKnown(undefined);
    setProblem('');
    setGiftCardInfo?.(undefined);
    onReset?.();
    send(clearGiftcardBalanceAction());
  };

  // With no `totalPrice` there is no shortfall message, and the check is the main button.
  return (
    <View style={looks.stack} testID="giftcardview" {...replayPrivacy('fs-exclude')}>
      <View>
        <DigitsField
          name={translate('giftCardNumberText')}
          mask={rules?.giftCardMask}
          value={cardNum}
          editable={editable}
          onChangeText={(_text, digits) => setCardNum(digits)}
          onBlur={() => setLeftFields({ ...leftFields, number: true })}
          error={leftFields.number && numberError}
        />
        <DigitsField
          name={translate('pinNumber')}
          mask={rules?.pinNumberMask}
          value={pin}
          editable={editable}
          onChangeText={(_text, digits) => setPin(digits)}
          onBlur={() => setLeftFields({ ...leftFields, pin: true })}
          error={leftFields.pin && pinError}
        />
        {children?.(editable)}
      </View>
      {problem !== '' && <ErrorLine message={translate(problem)} />}
      {known && !isInactive && (
        <LiveText look="name">{`${translate('balance')}: ${rupeeIcon}${known.cardBalance ?? 0}`}</LiveText>
      )}
      {known &&
        !isInactive &&
        totalPrice !== undefined &&
        !covers(known.cardBalance, totalPrice, currencyConversionFactor) && (
          <ErrorLine message={translate('insufficientBalance')} />
        )}
      <WideButton
        text={translate('checkBalance')}
        isMain={totalPrice === undefined}
        disabled={Boolean(numberError || pinError) || isRunning}
        onPress={check}
        testID="btn-checkBalance"
      />
      <LinkButton
        text={translate('reset')}
        onPress={reset}
        disabled={isRunning}
        testID="btn-resetGiftCard"
      />
      {isInactive && <InvalidBalanceModal onPress={reset} />}
    </View>
  );
}
