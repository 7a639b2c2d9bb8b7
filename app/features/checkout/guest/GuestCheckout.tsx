/*
 * Shows guest ordering as a link that opens into a form whose fields come from the CMS.
 * GuestCheckout lists the fields, FormField picks a presentation for each by its type, and Box
 * handles the ticks with their preferences. The values, the messages and the lock belong to the
 * form object passed in; only whether the form is open is kept here. Once the form is locked, the
 * same fields serve as a read-only summary with an edit link.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ErrorLine } from '@/components/inputs/ErrorLine';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { SectionHeading } from '@/components/page/SectionHeading';
import { Txt } from '@/components/texts/Txt';
import { toPlainText } from '@/domain/flexibleContent/richText';
import { renderCookieInlineMessage } from '@/features/profile';
import type { CmsRichText } from '@/records/cms';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { translate } from '@/utils/language/translation';

import { BlockLink, Entry, looks } from '../components/parts';
import { TickBox } from '../components/TickBox';
import { type GuestField, isPhoneField, OPT_IN } from '../rules/guestForm';
import { selectHasMarketingConsent } from '../selectors';
import { entryOf, type FieldProps } from './entry';
import { PhoneVerification } from './PhoneVerification';
import type { GuestForm } from './useGuestForm';

/**
 * Gives an empty string for a missing document, which lets Box fall back to the field's label.
 */
const plain = (document?: CmsRichText) => (document ? toPlainText(document) : '');

function renderLinkText({ rnaDescription = [], links = [] }: GuestField) {
  return rnaDescription.map((piece) => {
    const link = links.find(({ fields }) => fields?.linkText === piece)?.fields;
    if (!link) return `${piece} `;
    const open = () =>
      navigation.navigate(stackNavigation.MoreOptionExplore, {
        externalurl: link.externalurl,
        linkText: piece,
      });
    return (
      <Text key={piece}>
        <Text role="link" style={looks.underlined} onPress={open} testID="btn-termsAndCondition">
          {piece}
        </Text>{' '}
      </Text>
    );
  });
}

function Box({ field, form }: FieldProps) {
  const hasConsent = useSelector(selectHasMarketingConsent);
  const hasLinks = field.dataType === 'linktext';
  // Values also hold strings, and an untouched field has none, so only a real true counts as
  // ticked.
  const isTicked = form.values[field.name] === true;
  const message = form.messageOf(field);
  // A label with links is not touchable, so that pressing a link does not also flip the box. The
  // opt-in box stays disabled without marketing consent. Preferences appear only under a ticked
  // box whose field offers values.
  return (
    <View testID={`box-${field.name}`}>
      <TickBox
        label={hasLinks ? renderLinkText(field) : plain(field.description) || field.label}
        isLabelTouchable={!hasLinks}
        selected={isTicked}
        disabled={form.isLocked || (field.name === OPT_IN && !hasConsent)}
        onPress={({ checked }) => form.tick(field, checked)}
      />
      {isTicked && Boolean(field.values?.length) && (
        <View style={styles.preferences}>
          <Txt look="small" tone="grey">
            {form.isLocked
              ? translate('marketingCommunicationPreferenceText')
              : plain(field.optionalDescription)}
          </Txt>
          {form.preferences.map(({ label, checked }) => (
            <TickBox
              key={label}
              label={label}
              selected={checked}
              disabled={form.isLocked}
              onPress={(report) => form.prefer(field, label, report.checked)}
            />
          ))}
        </View>
      )}
      {message !== '' && <ErrorLine message={message} />}
    </View>
  );
}

function FormField({ field, form }: FieldProps) {
  if (field.type === 'note')
    return (
      <Txt look="small" tone="grey">
        {plain(field.description)}
      </Txt>
    );
  if (field.type === 'checkbox') return <Box field={field} form={form} />;
  // Types not handled above draw nothing, and in the locked summary an input left empty is
  // dropped.
  if (field.type !== 'input' || (form.isLocked && !form.values[field.name])) return null;
  // The button text decides whether the number must be proved: useGuestForm empties it where no
  // code is wanted, and the phone then becomes an ordinary entry. When locked it is one too, only
  // disabled.
  if (isPhoneField(field) && field.buttonText && !form.isLocked)
    return <PhoneVerification field={field} form={form} />;
  return <Entry {...entryOf({ field, form })} isDisabled={form.isLocked} />;
}

/** Ordering without an account: a link at first, then the form. */
export function GuestCheckout({ form, onEdit }: { form: GuestForm; onEdit: () => void }) {
  // Read here as well as in Box, because the cookie message below the fields depends on the same
  // consent.
  const hasConsent = useSelector(selectHasMarketingConsent);
  // Who comes back from the menu finds the form as they left it.
  const [isOpen, setOpen] = useState(Object.keys(form.values).length > 0);
  if (!isOpen) {
    return (
      <View style={styles.form}>
        <BlockLink
          text={translate('continueAsGuestCheckout')}
          onPress={() => setOpen(true)}
          isCentred
          testID="btn-continueAsGuest"
        />
      </View>
    );
  }
  // An empty field list means that no named CMS field is in the store; the notice's button repeats
  // the fetch that the form makes at first.
  return (
    <View style={styles.form}>
      <View style={looks.row}>
        <View style={looks.fill}>
          <SectionHeading title={translate('continueAsGuest')} testID="txt-continueAsGuest" />
        </View>
        {form.isLocked && (
          <BlockLink text={translate('edit')} onPress={onEdit} testID="btn-editGuest" />
        )}
      </View>
      {form.fields.length === 0 && (
        <RetryNotice
          text={translate('guestFormNotLoaded')}
          onRetry={form.load}
          testID="btn-retryGuestForm"
        />
      )}
      {form.fields.map((field) => (
        <FormField key={field.name} field={field} form={form} />
      ))}
      {renderCookieInlineMessage(hasConsent)}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 12, marginTop: 8 },
  preferences: { gap: 8, marginTop: 8, marginLeft: 32 },
});
