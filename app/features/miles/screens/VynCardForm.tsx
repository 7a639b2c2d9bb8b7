/*
 * Takes the ID and PIN of a prepaid card and checks them with a balance inquiry that also asks for
 * linking. Input passes from the two text fields through tryCard, which validates it, asks the
 * service and decides whether the form closes. Malformed input and cards without a balance are
 * counted by the attempts module, whose count is kept in device storage and so outlives this form.
 * Messages travel through the miles state, while the two field errors are local.
 */
import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { TextInputWithRightImageComponent as Field } from '@/components/inputs/TextInputWithRightImageComponent';
import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import type { CardBalance } from '@/records/miles';
import navigationService from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { Images } from '@/theme/images';
import { digitsOf } from '@/utils/digits';
import { translate } from '@/utils/language/translation';

import { balanceInquiryAPI, clearVynLinkingData, setErrorMsg } from '../actions';
import { InformationNotification, StatusNotice } from '../components/InformationNotification';
import { layout, sized } from '../components/parts';
import { AboutCardLink } from '../linkage/AboutCardLink';
import { isCardId, isPin } from '../rules/cards';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { forgetAttempts, userMadeNewAttempt } from '../steps/attempts';

/**
 * Counts digits, not characters: an ID typed as four groups of four with spaces is 19 characters
 * long but still fits. A change that would bring a 17th digit is ignored, so the field keeps its
 * former text.
 */
const ID_LENGTH = 16;

export function VynCardForm() {
  const dispatch = useDispatch();
  const { errorMsg } = useSelector(selectMileage);
  const [typedCard, setTypedCard] = useState('');
  const [typedPin, setTypedPin] = useState('');
  const [isCardWrong, setCardWrong] = useState(false);
  const [isPinWrong, setPinWrong] = useState(false);
  const { run, isRunning } = useAttempt();

  // Drops the balance left from an earlier inquiry, which would otherwise still be in the store
  // while a new card is typed.
  useEffect(() => {
    dispatch(clearVynLinkingData());
  }, [dispatch]);

  /**
   * Gives true when the form has to close: after a success, or the day's last attempt. What the service
   * refuses is shown, but does not count as an attempt.
   */
  async function tryCard(): Promise<boolean> {
    // The ID is printed in groups, and Japanese keyboards write wide digits.
    const [VYN_Card, VYN_PIN] = [digitsOf(typedCard), digitsOf(typedPin)];
    // Both flags are set before the early return, so two wrong fields are marked together and a
    // corrected one loses its mark.
    setCardWrong(!isCardId(VYN_Card));
    setPinWrong(!isPin(VYN_PIN));
    // Malformed input is not sent to the service, yet it counts: the fifth such attempt of a day
    // gives true and closes the form.
    if (!isCardId(VYN_Card) || !isPin(VYN_PIN)) return userMadeNewAttempt(Date.now());

    // Removes the message of the previous attempt before the new answer is awaited.
    dispatch(setErrorMsg(''));
    const answer = await answerTo<CardBalance>(
      dispatch,
      balanceInquiryAPI({ VYN_Card, VYN_PIN, linking: true, translateCallback: translate }),
    );
    if (!answer.ok) return false;
    // A missing BalanceAfter becomes NaN, which is not above 0, so it is handled like an empty
    // card. A positive balance sets the day's count back to 0.
    if (Number(answer.response.BalanceAfter) > 0) {
      await forgetAttempts();
      return true;
    }
    dispatch(setErrorMsg(translate('vynCardHasNoBalance')));
    // A successful inquiry stores its reply as vynLinkingData, so the empty card's data has to be
    // removed again. This leaves the message set just before in place.
    dispatch(clearVynLinkingData());
    return userMadeNewAttempt(Date.now());
  }

  const handleSubmit = () =>
    run(async (isWanted) => {
      // The attempt is counted and the store updated even if the form is no longer wanted; only
      // the navigation is held back.
      if ((await tryCard()) && isWanted()) navigationService.navigateBack();
    });

  // With "handled", a tap on the button works while the keyboard is open, instead of only closing
  // the keyboard.
  return (
    <ScrollView
      style={layout.page}
      contentContainerStyle={layout.content}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      <View style={layout.centred}>
        <BrandMark />
        <Txt look="strong" style={sized(28)} role="heading">
          {translate('vynCardLinking')}
        </Txt>
      </View>
      <View style={layout.panel}>
        <Txt look="strong">{translate('enterTheIDAndPinOnYourVynCard')}</Txt>
        <Txt look="detail">
          {translate('ThePointsIntheVynCardCannotBeUsedIfIncorrectPinIsEntered5TimesConsecutively')}
        </Txt>
        <StatusNotice onlyFailures />
        {errorMsg ? <InformationNotification msg={errorMsg} /> : null}
        <Field
          placeHolderText={translate('ID')}
          value={typedCard}
          onChangeText={(text) => digitsOf(text).length <= ID_LENGTH && setTypedCard(text)}
          keyboardType="number-pad"
          errorFlag={isCardWrong}
          errorMessage={translate('cardIdIncomplete')}
          fsClass="fs-exclude"
          testID="txt-vyncard"
        />
        <Field
          placeHolderText={translate('pinVYNCard')}
          value={typedPin}
          onChangeText={setTypedPin}
          maxLength={4}
          keyboardType="number-pad"
          secureTextEntry
          errorFlag={isPinWrong}
          errorMessage={translate('Invalid PIN - Please try again')}
          errorImage={Images.pinError}
          fsClass="fs-exclude"
          testID="txt-vynpin"
        />
        <ActionButton
          isMain
          text={translate('linkCard')}
          onPress={handleSubmit}
          disabled={isRunning}
          testID="Link"
        />
        <AboutCardLink testID="aboutVyn" />
      </View>
    </ScrollView>
  );
}
