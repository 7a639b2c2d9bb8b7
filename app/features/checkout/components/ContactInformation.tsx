/*
 * Draws the contact fields of the checkout, with a table number for dine-in and the subscription
 * tick box. Values, problems and the type setter come from the contact form, while the tick is
 * kept in the choices form; the only state held here is which fields have been entered. The entry
 * helper joins these into the props of one field, so the three fields follow the same rule for
 * showing errors.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';

import { Txt } from '@/components/texts/Txt';
import { selectDisposition, selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import type { Contact } from '../rules/contact';
import type { Form } from '../screens/useChoices';
import type { ContactForm } from '../screens/useContact';
import { Block, Entry, TableField } from './parts';
import { TickBox } from './TickBox';

export function ContactInformation({
  contact: { contact, problems, type },
  form,
}: {
  contact: ContactForm;
  form: Form;
}) {
  const { checkout, app } = useTenant().componentOptions;
  const loggedIn = useSelector(selectIsLoggedIn);
  const isDineIn = useSelector(selectDisposition) === 'dine-in';
  // Flags are only ever set to true, and they are lost when the component unmounts.
  const [visited, setVisited] = useState<Partial<Record<keyof Contact, boolean>>>({});

  /** An empty field shows no error before the customer has been in it, unless the profile lacks it. */
  const entry = (name: keyof Contact, label: string) => ({
    label,
    value: contact[name],
    problem:
      problems[name] && (visited[name] || loggedIn || contact[name])
        ? translate(problems[name])
        : '',
    // Email is trimmed on each change, so a space never reaches its ends. Other fields keep
    // theirs: trimming "Ann " while typing would make it impossible to go on to a surname.
    onChangeText: (text: string) => type({ [name]: name === 'emailId' ? text.trim() : text }),
    // Spreads the held flags so that entering one field does not forget the others.
    onFocusText: () => setVisited((held) => ({ ...held, [name]: true })),
    testID: `input-${name}`,
  });

  // The limits and masks use ||, so a setting of 0 or an empty mask counts as unset: a name limit
  // of 0 gives 200, an email limit of 0 gives 35.
  return (
    <Block title={translate('contactInfo')} titleTestID="txt-contactInfo">
      <Txt look="small" tone="grey">
        {translate('mandatorynote')}
      </Txt>
      <Entry
        {...entry('fullName', translate('fullName'))}
        autoComplete="name"
        maxLength={checkout.nameCharacterLimit || 200}
      />
      <Entry
        {...entry('phoneNumber', translate('phoneNumber'))}
        autoComplete="tel"
        mask={checkout.phoneNumberMask || '[000000000000000]'}
        isPhone
      />
      <Entry
        {...entry('emailId', translate('email'))}
        autoComplete="email"
        maxLength={checkout.emailCharacterLimit || 35}
        keyboardType="email-address"
      />
      {isDineIn && app.checkout.showTableNumber && (
        <TableField
          label={translate('tableNumberHeader')}
          mask={checkout.tableNumberMask || '[000]'}
        />
      )}
      <TickBox
        label={translate('subscribeEmail')}
        selected={form.choices.subscribed}
        onPress={({ checked }) => form.choose({ subscribed: checked })}
        size={16}
      />
    </Block>
  );
}
