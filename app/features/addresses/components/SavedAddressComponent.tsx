/*
 * Lists a member's saved addresses, each with a button that starts an order there. The list is
 * sorted and cut short on every render, and the button hands the chosen record back through
 * `onSubmitFunc`. Nothing is kept here, so a busy state has to come from the parent.
 */
import { StyleSheet, View } from 'react-native';

import { VynButton } from '@/components/buttons/VynButton';
import { SectionHeading } from '@/components/page/SectionHeading';
import { Txt } from '@/components/texts/Txt';
import type { SavedAddress } from '@/records/place';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamilyBody } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { sortSavedAddress } from '../rules/prefectureAddress';

interface Props {
  /**
   * May be longer than what is shown. The text of a card leaves out the last address line and
   * skips empty ones: "A", "", "B", "C" becomes "A, B".
   */
  savedAddressList: SavedAddress[];
  /**
   * Gets the whole record, not just its id.
   */
  onSubmitFunc: (address: SavedAddress) => void;
  /**
   * Disables the buttons of all cards at once, so that no second order starts while one is under
   * way.
   */
  isBusy?: boolean;
}

const AT_MOST = 5;

/** The member's addresses, each one press away from an order. */
export function SavedAddressComponent({ savedAddressList, onSubmitFunc, isBusy }: Props) {
  // Sorting has to come before the cut, or the order would not decide which addresses stay. The
  // heading counts what is left: eight saved addresses give 5, three give 3.
  const addresses = sortSavedAddress(savedAddressList).slice(0, AT_MOST);
  return (
    <View style={styles.list}>
      <SectionHeading title={translate('savedAddresses')} count={addresses.length} />
      {addresses.map((address) => (
        <View key={address.id} style={styles.card}>
          <View style={styles.facts}>
            <Txt look="strong" isPersonal numberOfLines={1}>
              {address.name?.trim()}
            </Txt>
            <Txt look="detail" tone="grey" isPersonal>
              {address.addressLines.slice(0, -1).filter(Boolean).join(', ')}
            </Txt>
          </View>
          <VynButton
            buttonText={translate('startOrder')}
            accessibilityLabel={`${translate('startOrder')} ${address.name}`}
            onPress={() => onSubmitFunc(address)}
            disabled={isBusy}
            customButtonStyles={[appStyles.redButton, styles.button]}
            textStyle={[appStyles.label_ctatext, fontFamilyBody(), appStyles.white_font]}
            onSelectedColor={colors.RED_PRESSED_OPACITY}
            testID="btn-startOrderSavedAddress"
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
  },
  facts: { flex: 1, gap: 2 },
  button: { paddingHorizontal: 14 },
});
