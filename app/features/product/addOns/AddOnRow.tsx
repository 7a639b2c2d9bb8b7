/*
 * Draws one add-on with its picture, name, price and add button. It keeps no state and sends
 * nothing itself: a press hands the price on display to `onAdd`, and the parent does the adding
 * and decides when the button is disabled.
 */
import { StyleSheet, View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { VynProductImage } from '@/components/pictures/VynProductImage';
import { Txt } from '@/components/texts/Txt';
import { useTenant, useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

import { Energy } from '../parts/Energy';
import { looks } from '../parts/looks';
import { CatalogueImage } from '../parts/pictures';
import { shownPriceOf, writeMoney } from '../rules/prices';
import type { AddOn } from '../rules/records';

interface Props {
  addOn: AddOn;
  /**
   * Over the menu the row also shows the energy value, and its button reads "addToOrder" instead
   * of "pdpAddToCart".
   */
  isPLPAddOns: boolean;
  disabled: boolean;
  /**
   * Gets the price as a number, before `writeMoney` turns it into text.
   */
  onAdd: (shownPrice: number) => void;
}

export function AddOnRow({ addOn, isPLPAddOns, disabled, onAdd }: Props) {
  const tenant = useTenant();
  const fromContent = useTenantValue('componentOptions.app.plp.getImageFromContent', false);
  const name = displayNameOf(addOn);
  // Worked out once for both the text and `onAdd`, so the later price check compares the basket
  // with what the customer read. If 250 is shown here and the basket charges 300, that counts as a
  // rise.
  const price = shownPriceOf(addOn);
  return (
    <View style={[looks.row, styles.card]} testID={`addon-${addOn.id}`}>
      {fromContent ? (
        <VynProductImage
          imageData={addOn.content}
          imageHeight={300}
          imageWidth={400}
          imageStyle={styles.picture}
        />
      ) : (
        <CatalogueImage address={addOn.content?.image?.mainImage ?? ''} style={styles.picture} />
      )}
      <View style={styles.lines}>
        <Txt look="strong" testID="txt-addonsProductName">
          {name}
        </Txt>
        <View style={looks.row}>
          <Txt testID="txt-addonsProductPrice">{writeMoney(price, tenant)}</Txt>
          {isPLPAddOns && <Energy value={addOn.content?.caloricValue} isAfterText />}
        </View>
        <ActionButton
          text={translate(isPLPAddOns ? 'addToOrder' : 'pdpAddToCart')}
          label={`${translate('pdpAddToCart')} ${name}`}
          onPress={() => onAdd(price)}
          disabled={disabled}
          style={styles.button}
          testID="btn-addonsAddToOrder"
        />
      </View>
    </View>
  );
}

/**
 * Side by side, the picture (116), the gap (12) and the text's basis (110) need 238, or 262 with
 * the padding. On a narrower card the text wraps below the picture.
 */
const styles = StyleSheet.create({
  card: {
    flexWrap: 'wrap',
    gap: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.WARM_GRAY,
  },
  picture: { width: 116, height: 116 },
  lines: { flexGrow: 1, flexShrink: 1, flexBasis: 110, gap: 2 },
  button: { marginTop: 8, paddingHorizontal: 8 },
});
