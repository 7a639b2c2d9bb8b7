/*
 * Lets a visitor type three facts, checks them on each render with the lookup rules, and hands
 * them to useLookup once none has a problem. The outcome then decides what stands below the
 * buttons: a not-found text, a retry notice or the order's summary. What has been typed is the
 * only state kept here; the facts and their problems are derived from it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { ActionButton } from '@/components/buttons/ActionButton';
import { VynHeaderBackButton, VynHeaderTitle } from '@/components/header';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { LiveText } from '@/components/messages/LiveText';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { Txt } from '@/components/texts/Txt';
import { Page, PastOrderSummary } from '@/features/afterOrder';
import navigation from '@/routes/navigation';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { digitsOf } from '@/utils/digits';
import { translate } from '@/utils/language/translation';

import { validateEmail, validateOrderNo, validatePhoneNumber } from '../rules/lookup';
import { type Facts, useLookup } from './useLookup';

/**
 * Applied after everything but digits has been removed, so '+91 90123 45678' keeps all its 12
 * digits. A limit on the raw text would cut off the end.
 */
const PHONE_DIGITS = 12;

/**
 * The constant assertion keeps each name a literal type, so it can index the facts and the
 * problems below.
 */
const FIELDS = [
  // The field has no limit of its own: a pasted number has signs and blanks, which do not count.
  { name: 'phoneNo', key: 'phoneNumber', keyboardType: 'number-pad' },
  { name: 'orderNo', key: 'orderNumber', keyboardType: 'default', maxLength: 20 },
  { name: 'emailId', key: 'email', keyboardType: 'email-address', maxLength: 254 },
] as const;

/**
 * One sentence in three translated parts, with the middle one nested to colour it. JSX drops the
 * line breaks between them, so any blank has to come from the translations.
 */
const NotFound = () => (
  <LiveText look="title" isCentred testID="txt-orderNotFound">
    {translate('yourOrderCaps')}
    <Txt look="title" tone="red" role="none">
      {translate('couldNotCaps')}
    </Txt>
    {translate('beFoundCaps')}
  </LiveText>
);

/** Anybody finds an order by its phone number, its number and its e-mail address. */
export function OrderLookUp() {
  const { phoneNumberConstants } = useTenant().componentOptions;
  // The outcome is either a word or the order itself, which the typeof check below tells apart.
  const { outcome, lookUp, isRunning } = useLookup();
  // A key that is present means the field has been touched, even if its text is empty again.
  // Filling in defaults here would show errors on a fresh form.
  const [typed, setTyped] = useState<Partial<Facts>>({});
  const facts = { phoneNo: '', orderNo: '', emailId: '', ...typed };
  const problems = {
    phoneNo: validatePhoneNumber(facts.phoneNo, phoneNumberConstants),
    orderNo: validateOrderNo(facts.orderNo),
    emailId: validateEmail(facts.emailId),
  };

  // Also serves the retry, which therefore sends what the fields hold now, not what failed before.
  // The new state arrives only with the next render, so the check and the lookup use the facts of
  // this one.
  function submit() {
    // All fields count as typed in from now on, so that empty ones show their errors too.
    setTyped(facts);
    if (!Object.values(problems).some(Boolean)) lookUp(facts);
  }

  return (
    <SafeAreaView style={styles.screen} edges={['top']}>
      <View style={styles.bar}>
        <View style={styles.side}>
          <VynHeaderBackButton />
        </View>
        <VynHeaderTitle headerTitle={translate('orderLookup')} />
        <View style={styles.side} />
      </View>
      <Page>
        <Txt look="heading">{translate('enterYourOrderDetailsCaps')}</Txt>
        <View>
          {FIELDS.map(({ name, key, ...field }) => {
            // An untouched field stays quiet, while one that was typed in and then emptied shows
            // its error for empty text.
            const problem = name in typed ? problems[name] : undefined;
            return (
              <TextInputWithRightImageComponent
                key={name}
                {...field}
                placeHolderText={translate(key)}
                accessibilityLabel={translate(key)}
                value={facts[name]}
                onChangeText={(text) =>
                  setTyped({
                    ...typed,
                    [name]: name === 'phoneNo' ? digitsOf(text).slice(0, PHONE_DIGITS) : text,
                  })
                }
                errorFlag={Boolean(problem)}
                errorMessage={problem && translate(problem)}
                testID={`txt-${name}`}
              />
            );
          })}
        </View>
        <View style={styles.buttons}>
          <ActionButton
            text={translate('cancel')}
            onPress={() => navigation.navigateBack()}
            style={styles.button}
            testID="btn-lookupCancel"
          />
          <ActionButton
            text={translate('Submit')}
            onPress={submit}
            disabled={isRunning}
            isMain
            style={styles.button}
            testID="btn-lookupSubmit"
          />
        </View>
        {outcome === 'notFound' && <NotFound />}
        {outcome === 'failed' && (
          <RetryNotice text={translate('lookupFailed')} onRetry={submit} testID="btn-retryLookup" />
        )}
        {typeof outcome === 'object' && (
          <View style={styles.found}>
            <PastOrderSummary order={outcome} />
          </View>
        )}
      </Page>
    </SafeAreaView>
  );
}

/**
 * The bar has a side of equal width at both ends, the right one empty, so the title stays in the
 * middle despite the back button. The two buttons share their row equally.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 8,
  },
  side: { width: 56 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 16 },
  button: { flex: 1, width: 'auto' },
  // The summary is a page of its own, with its own margins.
  found: { marginHorizontal: -20 },
});
