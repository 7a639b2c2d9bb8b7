/*
 * Shows one saved address with its name, its text and the details that the tenant wants to see,
 * plus links to edit and delete it. The card changes nothing itself: both links only call back to
 * the parent. The tenant's options work twice, once in how `savedAddressText` writes the address
 * and once in which extra rows follow it.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import type { SavedAddress } from '@/records/place';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { savedAddressText } from '../rules/savedAddressText';

interface Props {
  address: SavedAddress;
  /**
   * Reachable only for an address that has an id, as is `onDelete`.
   */
  onEdit: () => void;
  onDelete: () => void;
}

/** One entry of the address book. */
export function SavedAddressCard({ address, onEdit, onDelete }: Props) {
  const { pinLocationEnabledOnMyAddress, componentOptions } = useTenant();
  const options = componentOptions.app.address;
  const { name, isPrimary, addressLines, deliveryOptions, deliveryInstructions } = address;
  // Holds the first address line, and only if the tenant has a row for the flat. In an address by
  // prefecture the first line is the prefecture, such as "東京都", so the row below is left out when
  // the tenant lists addresses that way.
  const flat = options.shouldshowflatSection && addressLines[0];
  return (
    <View style={styles.card} testID="savedAddress">
      <View style={styles.head}>
        <View style={styles.title}>
          <Txt look="strong" isPersonal style={styles.name} numberOfLines={1}>
            {name}
          </Txt>
          {isPrimary && <Txt look="strong">{`(${translate('default')})`}</Txt>}
        </View>
        {/* A new address has no id until the list is loaded again, and cannot be changed before. */}
        {address.id && <Link label="edit" name={name} onPress={onEdit} />}
        {address.id && <Link label="delete" name={name} onPress={onDelete} />}
      </View>
      <Txt look="detail" tone="grey" isPersonal>
        {savedAddressText(address, {
          isByPrefecture: options.shouldShowPrefectureSaveAddressList,
          hasFlatRow: options.shouldshowflatSection,
        })}{' '}
      </Txt>
      {flat && !options.shouldShowPrefectureSaveAddressList && (
        <Fact label={pinLocationEnabledOnMyAddress ? 'soiStreetFloor' : 'aptSuiteFloor'}>
          {flat}
        </Fact>
      )}
      {options.showdeliveryOptions && deliveryOptions && (
        <Fact label="savedDeliveryOptions">{deliveryOptions}</Fact>
      )}
      {options.showdeliveryInstructionAddress && deliveryInstructions && (
        <Fact label="deliveryInstructionAddress">{deliveryInstructions}</Fact>
      )}
    </View>
  );
}

interface LinkProps {
  /**
   * Serves both as the key of the visible text and as the start of the spoken one.
   */
  label: 'edit' | 'delete';
  name?: string;
  onPress: () => void;
}

/**
 * The spoken label adds the address's name, as in "Edit Home", because several cards on one screen
 * would otherwise offer links that sound the same.
 */
const Link = ({ label, name, onPress }: LinkProps) => (
  <TouchableOpacity
    style={styles.link}
    onPress={onPress}
    accessibilityRole="button"
    accessibilityLabel={`${translate(label)} ${name}`}
  >
    <Txt look="label" style={styles.linkText}>
      {translate(label)}
    </Txt>
  </TouchableOpacity>
);

/**
 * Label and value are joined into one string, so the value has to be plain text and not an
 * element.
 */
const Fact = ({ label, children }: { label: string; children: string }) => (
  <Txt look="detail" tone="grey" isPersonal>{`${translate(label)}:  ${children}`}</Txt>
);

/**
 * The links keep at least 44 by 44 points to press, although their text is smaller.
 */
const styles = StyleSheet.create({
  card: {
    gap: 4,
    padding: 14,
    paddingTop: 4,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
    backgroundColor: colors.WHITE,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  // On a small phone the mark stands below a name that needs the line.
  title: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: 4, paddingVertical: 6 },
  name: { flexShrink: 1 },
  link: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  linkText: { textDecorationLine: 'underline' },
});
