/*
 * Shows the enquiry form and sends what the member has entered. All the answers, the robot check's
 * token among them, live in one enquiry object, which the rules judge as a whole before the submit
 * button is enabled. A successful sending leaves the page; a failed one keeps the texts, drops the
 * token and starts a fresh robot check. The page around the form hears about changes of height
 * through onResize.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { RadioButtonWrapper } from '@/components/choices/RadioButtonWrapper';
import { useAttempt } from '@/components/hooks/useAttempt';
import { Field } from '@/components/inputs/Field';
import { nationalNumber } from '@/components/inputs/phoneNumber';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { LiveText } from '@/components/messages/LiveText';
import { SectionHeading } from '@/components/page/SectionHeading';
import { looks, Txt } from '@/components/texts/Txt';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { getLanguage, translate } from '@/utils/language/translation';

import { submitFeedback } from '../actions';
import { Recaptcha } from '../recaptcha/Recaptcha';
import type { Entry } from '../rules/content';
import {
  contactFields,
  emptyEnquiry,
  type Enquiry,
  enquiryBody,
  isComplete,
  isFieldValid,
} from '../rules/enquiry';
import { shared } from '../styles';
import { SmallPrint } from './parts';

/**
 * Translation keys for the contact fields. Each serves both as the placeholder and as the label
 * for screen readers, so a field added to contactFields needs an entry here.
 */
const NAMES = {
  firstName: 'firstNamePlaceholder',
  lastName: 'lastNamePlaceHolder',
  phone: 'phonePlaceholder',
  email: 'emailPlaceholder',
};

/**
 * The parent supplies the categories as content entries. Until they arrive the list is empty and
 * the form appears without choices.
 */
interface Props {
  /** The categories. */
  options?: Entry[];
  /** The robot check has grown or shrunk. */
  onResize: () => void;
}

export function FeedbackComponent({ options = [], onResize }: Props) {
  const dispatch = useDispatch();
  const { tenantId } = useTenant();
  const [enquiry, setEnquiry] = useState(emptyEnquiry);
  // Counts failed sendings and has two uses: above 0 it allows the failure text, and as the key of
  // Recaptcha it forces a new check. After the first failure the key goes from 0 to 1, so React
  // discards the old component and mounts another.
  const [failures, setFailures] = useState(0);
  const { run, isRunning } = useAttempt();
  // Merges into the newest state, not into the one of this render. A token arriving from the robot
  // check therefore cannot wipe out a letter typed just before it.
  const change = (changed: Partial<Enquiry>) => setEnquiry((now) => ({ ...now, ...changed }));
  // Worked out on each render instead of being stored, so it cannot lag behind the fields.
  const isValid = isComplete(enquiry);
  const submitText = translate('submitButtonText');

  const submit = () =>
    run(async (isWanted) => {
      // Built at the moment of sending, from the enquiry of the render whose button was pressed
      // and the language in use then.
      const payload = enquiryBody(enquiry, getLanguage());
      const sent = await answerTo(dispatch, submitFeedback({ tenantId, payload }));
      // Must stay ahead of the navigation and the state changes: an answer to an attempt no longer
      // wanted would otherwise move the member away from whatever page is open by then.
      if (!isWanted()) return;
      if (sent.ok) return navigation.navigateBack();
      // A token serves once: the next try needs a new check.
      change({ token: '' });
      // The new count replaces the robot check, and onResize follows because the replacement may
      // differ in height.
      setFailures((count) => count + 1);
      onResize();
    });

  // The phone field passes through nationalNumber on each change, while the other contact fields
  // keep the text as typed. An expired token is emptied just as after a failure. The failure text
  // hides while a new try is running. When the form is incomplete, the submit button's label joins
  // its text, the word for disabled and the note on mandatory fields, so that screen reader users
  // hear why it does not respond.
  return (
    <View style={styles.form}>
      <View style={shared.block}>
        <Txt look="title">{translate('questionForUs')}</Txt>
        <Txt look="firm" tone="grey">
          {translate('loveToHearFromYou')}
        </Txt>
      </View>
      <View style={shared.block}>
        <SectionHeading title={translate('wantToKnow')} />
        <Field
          multiline
          value={enquiry.message}
          onChangeText={(message) => change({ message })}
          placeholder={translate('wantToKnowPlaceholder')}
          placeholderTextColor={colors.LIGHT_GRAY_PLACEHOLDER}
          accessibilityLabel={translate('wantToKnowPlaceholder')}
          style={[looks.firm(), styles.message]}
          testID="input-message"
        />
      </View>
      <View style={shared.block}>
        <SectionHeading title={translate('letUsKnow')} />
        <RadioButtonWrapper
          options={options.map(({ fields: { key = '', value = '' } = {} }) => ({
            id: key,
            label: value,
            selected: key === enquiry.category,
          }))}
          onPress={({ id }) => change({ category: id })}
        />
      </View>
      <View style={shared.block}>
        <SectionHeading title={translate('howToReachYou')} />
        <SmallPrint>{translate('mandatoryFields')}</SmallPrint>
        {contactFields.map((field) => (
          <TextInputWithRightImageComponent
            key={field}
            value={enquiry[field]}
            onChangeText={(text) =>
              change({ [field]: field === 'phone' ? nationalNumber(text) : text })
            }
            placeHolderText={translate(NAMES[field])}
            accessibilityLabel={translate(NAMES[field])}
            showMandatory
            errorFlag={!isFieldValid(enquiry, field)}
            testID={`input-${field}`}
          />
        ))}
      </View>
      <View style={shared.block}>
        <Recaptcha
          key={failures}
          siteKey={config(keys.RECAPTCHA_SITE_KEY)}
          baseUrl={config(keys.RECAPTCHA_BASE_URL)}
          onVerify={(token) => change({ token })}
          onExpire={() => change({ token: '' })}
          onOpen={onResize}
          onClose={onResize}
        />
        {failures > 0 && !isRunning && (
          <LiveText look="firm" tone="red" testID="txt-enquiryFailed">
            {translate('enquiryNotSent')}
          </LiveText>
        )}
        <ActionButton
          text={submitText}
          label={
            isValid
              ? submitText
              : [submitText, translate('disabled'), translate('mandatoryFields')].join(', ')
          }
          onPress={submit}
          disabled={!isValid || isRunning}
          isMain
          testID="SubmitButton"
        />
        <ActionButton
          text={translate('cancelButtonText')}
          onPress={() => navigation.navigateBack()}
          testID="CancelButton"
        />
      </View>
    </View>
  );
}

/**
 * The message box starts at 120 high and may grow. Android would centre a short text vertically in
 * it, hence textAlignVertical.
 */
const styles = StyleSheet.create({
  form: { gap: 28 },
  message: {
    minHeight: 120,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.DARKER_GRAY,
    textAlignVertical: 'top',
  },
});
