/*
 * Draws the form for an address chosen from lists, one set of fields for each address type. A tab
 * selects the type, whose dropdownFieldOrder says which choices appear and in what order. Each
 * choice goes to the form, which supplies the options for the fields that follow. Once the choices
 * are complete and the address is not unknown, the typed house fields appear below.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { SearchableDropdownComponent } from '@/components/choices/SearchableDropdownComponent';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { SectionHeading } from '@/components/page/SectionHeading';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import type { DistrictForm } from '../screens/useDistrictForm';
import { PostalCodeSearchComponent } from './PostalCodeSearchComponent';
import TextInputWithFloatingLabel from './TextInputWithFloatingLabel';
import { ToggleTabsComponent } from './ToggleTabsComponent';

/**
 * Names just the parts of the district form that are used here, so anything that offers these can
 * be passed in, without the rest of the screen's form.
 */
type Form = Pick<
  DistrictForm,
  | 'types'
  | 'tab'
  | 'type'
  | 'selectTab'
  | 'address'
  | 'choose'
  | 'write'
  | 'options'
  | 'isComplete'
  | 'isUnknown'
  | 'isLoading'
  | 'hasFailed'
  | 'load'
>;

/** The form of an address that is chosen from lists; each field opens the next. */
export function DistrictFields({ form }: { form: Form }) {
  // A list field is drawn only once options holds its list, which is how one choice opens the
  // next. The postal code has no list and is drawn wherever the type's order names it. Until
  // something is chosen, a dropdown shows the translated name of its field.
  const { types, tab, type, address, options, isLoading, hasFailed } = form;
  // A list gets a search box from 13 entries on, as 12 is not more than MANY. Retry loads the type
  // that is selected at that moment.
  return (
    <View style={styles.form}>
      <SectionHeading
        title={translate('searchDeliveryLocation')}
        testID="txt-searchDeliveryLocation"
      />
      <View>
        <ToggleTabsComponent tabsList={types} selectedIndex={tab} onTabSelection={form.selectTab} />
        {type.dropdownFieldOrder.map((field) =>
          field === 'postalCode' ? (
            <PostalCodeSearchComponent
              key={field}
              value={address.postalCode}
              onChange={(postalCode) => form.choose(field, postalCode)}
            />
          ) : (
            options[field] && (
              <SearchableDropdownComponent
                // A list that has changed starts closed.
                key={`${field} ${options[field][0]}`}
                dropdownList={options[field]}
                dropdownTitleText={translate(field)}
                selectedText={address[field] || translate(field)}
                onDropdownSelection={(value) => form.choose(field, value)}
                enableSearch={options[field].length > MANY}
              />
            )
          ),
        )}
      </View>
      {isLoading && (
        <ActivityIndicator color={colors.RED} accessibilityLabel={translate('loading')} />
      )}
      {hasFailed && (
        <RetryNotice
          text={translate('districtsNotLoaded')}
          onRetry={() => form.load(type)}
          testID="btn-retryDistricts"
        />
      )}
      {form.isComplete && !form.isUnknown && <HouseFields form={form} />}
    </View>
  );
}

/** Beyond this a list is faster to search than to scroll. */
const MANY = 12;

/** The part of the address that is typed, not chosen from a list. */
const HouseFields = ({ form: { type, address, write } }: { form: Form }) => (
  <View>
    {type.textFieldOrder.map(({ title, isRequired, maxLength }) => (
      <TextInputWithFloatingLabel
        key={title}
        placeholder={translate(title) + (isRequired ? '*' : '')}
        placeHolderTextColor={colors.DARK_GRAY}
        value={address[title]}
        onChangeText={(text) => write(title, text)}
        maxCharacters={maxLength}
        textStyle={appStyles.body_medium_r}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({ form: { gap: 12 } });
