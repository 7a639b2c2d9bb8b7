/*
 * Shows the stored profile as read-only panels, one for personal details and one for
 * anniversaries, each with an edit link. The profile and the edit callback come from the parent,
 * while the saved address is read from the store. Tenant options decide whether the postcode and
 * the date of birth appear.
 */
import { useSelector } from 'react-redux';

import { maskText } from '@/components/inputs/mask';
import { TextLink } from '@/components/texts/TextLink';
import type { Anniversary, CustomerBasic } from '@/records/profile';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { Panel, ValueRow } from '../components/parts';
import { birthDateOf } from '../rules/birthDate';
import { birthDateText, dayText, monthText } from '../texts';

interface Props {
  /**
   * Any field may be missing, which is why the rows below supply their own fallbacks.
   */
  basic: Partial<CustomerBasic>;
  editPersonalInfo: () => void;
}

/**
 * The label adds the panel's title, so that a screen reader can tell one edit link from another.
 */
const editLink = (title: string, onPress: () => void, testID: string) => (
  <TextLink
    text={translate('edit')}
    label={`${translate('edit')} ${title}`}
    onPress={onPress}
    testID={testID}
  />
);

export function AccountSettingsView({ basic, editPersonalInfo }: Props) {
  const { app, accountSettings } = useTenant().componentOptions;
  // Undefined if no address is saved. In the postcode row it goes before the profile's own postal
  // code, and an empty pin code falls through to that as well, because the row uses `||`.
  const ofAddress = useSelector(
    (state: RootState) => state.profileReducer.savedAddresses[0]?.pinCode,
  );
  // The defaults keep the rows' values strings, and an empty phone number is not masked at all.
  // The name row drops missing parts before joining: a first name 'Ann' without a last name gives
  // 'Ann', with no space after it.
  const { firstName, lastName, email = '', phone = '' } = basic;
  const title = translate('personalInfo');
  return (
    <Panel
      title={title}
      titleTestID="txt-personalInfoHeader"
      action={editLink(title, editPersonalInfo, 'btn-editPersonalInfo')}
    >
      <ValueRow label={translate('name')} value={[firstName, lastName].filter(Boolean).join(' ')} />
      <ValueRow label={translate('optionalEmailAddress')} value={email} />
      <ValueRow
        label={translate('mobileNumber')}
        value={phone && maskText(accountSettings.phoneNumberMask, phone).formatted}
      />
      {app.accountSettings.showPostalCodeField && (
        <ValueRow label={translate('postcode')} value={ofAddress || basic.postalCode || ''} />
      )}
      {app.accountSettings.showDOBField && (
        <ValueRow label={translate('dateOfBirth')} value={birthDateText(birthDateOf(basic))} />
      )}
    </Panel>
  );
}

const dateOf = ({ anniversaryMonth, anniversaryDay }: Anniversary) =>
  `${monthText(anniversaryMonth)} ${dayText(anniversaryDay)}`;

/**
 * Entries without a name are left out, and a missing list gives a panel with no rows. Rows are
 * keyed by their place, so two anniversaries of the same name do not clash.
 */
export function AnniversaryComponent({ basic, editPersonalInfo }: Props) {
  const title = translate('anniversaryDetails');
  const named = (basic.anniversaryDates ?? []).filter(({ anniversaryName }) => anniversaryName);
  return (
    <Panel title={title} action={editLink(title, editPersonalInfo, 'btn-editAnniversaries')}>
      {named.map((anniversary, place) => (
        <ValueRow key={place} label={anniversary.anniversaryName} value={dateOf(anniversary)} />
      ))}
    </Panel>
  );
}
