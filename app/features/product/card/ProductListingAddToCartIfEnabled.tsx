/*
 * Draws the control that puts a dish in the basket and, once it is there, changes its count. All
 * it knows comes from the `Card` that `useCard` builds, so it keeps no state and redraws when the
 * basket's count changes. The new design shows the stepper at any count; the other designs show a
 * wide button at zero and swap it for the stepper afterwards. A first add goes through `card.add`
 * or `card.addByPlus`, later steps through `given.updateQuantityPlpPage`.
 */
import { StyleSheet, Text, View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { GestureOpacity } from '@/components/buttons/touchables';
import { TouchReach } from '@/components/buttons/TouchReach';
import { VynQuantityModifier } from '@/components/choices/VynQuantityModifier';
import { colors } from '@/theme/colors';
import { brandSansMedium } from '@/theme/fonts';
import { scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { getProductMaxQuantity } from './rules/cardLines';
import type { Card } from './useCard';

/**
 * Only a closed store changes the words. A dish that is unavailable in an open store keeps the add
 * text on a disabled button.
 */
const getAddtoCartButtonEnableButtonText = (isStoreClosed: boolean): string =>
  isStoreClosed ? translate('storeClosedButtonText') : translate('addToCart');

interface LinkProps {
  text: string;
  /** The dish, for screen readers. */
  name: string;
  onPress?: () => void;
  disabled?: boolean;
  testID: string;
}

/**
 * The spoken label joins the text with the dish's name, because the same link text recurs on other
 * cards.
 */
export const CardLink = ({ text, name, onPress, disabled, testID }: LinkProps) => (
  <GestureOpacity
    onPress={onPress}
    disabled={disabled}
    accessibilityRole="button"
    accessibilityLabel={`${text} ${name}`}
    testID={testID}
  >
    <Text style={[styles.link, brandSansMedium(), disabled && styles.off]}>{text}</Text>
    <TouchReach height={24} width={60} />
  </GestureOpacity>
);

/**
 * Passes the id of the product's first item, not of the product; without an `editSelection`
 * callback the press does nothing.
 */
export const EditSelectionsLink = ({ card: { given, item, nameVar } }: { card: Card }) => (
  <CardLink
    text={translate('editSelectionsBtnText')}
    name={nameVar}
    onPress={() => given.editSelection?.(item.id)}
    testID="btn-editSelections"
  />
);

function Stepper({ card, isDisabled }: { card: Card; isDisabled: boolean }) {
  const { given, item, setting, lineItemQuantity } = card;
  const mayRemove = setting.plp.removeSingleItemInCartFromPLP;
  // Undefined unless `productsData` lists this item with a usable number.
  const maxQuantity = getProductMaxQuantity(given.productsData, item.id);
  // Builds a press handler for one direction. The request says plus or minus and carries the
  // maximum, but no target count.
  const step = (increment: boolean) => () =>
    given.updateQuantityPlpPage?.({
      id: item.id,
      customizable: item.customizable,
      increment,
      maxQuantity,
      shownPrice: card.shownPrice,
    });
  // At zero the plus runs `card.addByPlus`, whose request also carries category and picture; from
  // one upwards it runs `step(true)`. The minimum is 0 only where the tenant lets the listing
  // remove the last piece.
  return (
    <VynQuantityModifier
      isFromPLP
      quantity={lineItemQuantity}
      totalCount={lineItemQuantity}
      productName={card.nameVar}
      minQuantity={mayRemove ? 0 : undefined}
      maxQuantity={maxQuantity}
      disabledAddToCart={isDisabled}
      useNewDesign={card.lines.design === 'new'}
      customButtonStyle={styles.newDesignQuantityButton}
      onAdd={lineItemQuantity > 0 ? step(true) : card.addByPlus}
      onRemove={step(false)}
    />
  );
}

/** The button that adds a dish, and once the basket holds it, its count. */
export function ProductListingAddToCartIfEnabled({ card }: { card: Card }) {
  const { lines, item, isStoreClosed, lineItemQuantity } = card;
  // `isAvailable` is also false for a dish that merely has a later time, so that dish cannot be
  // added yet either.
  const isDisabled = isStoreClosed || !lines.isAvailable;

  if (lines.design === 'new') {
    return (
      <View style={styles.imageOverlayAddToCart}>
        <Stepper card={card} isDisabled={isDisabled} />
      </View>
    );
  }

  // Classic and festive cards share this row. While the store is closed the add label is withheld,
  // as it would announce an action that the disabled button does not take.
  return (
    <View style={styles.viewDetailsRow}>
      {lineItemQuantity > 0 ? (
        <>
          <Stepper card={card} isDisabled={isDisabled} />
          {item.customizable && <EditSelectionsLink card={card} />}
        </>
      ) : (
        <ActionButton
          text={getAddtoCartButtonEnableButtonText(isStoreClosed)}
          label={isStoreClosed ? undefined : `${translate('addToCart')} ${card.nameVar}`}
          onPress={card.add}
          disabled={isDisabled}
          isMain
          style={styles.button}
          testID="btn-plpAddToCart"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  imageOverlayAddToCart: {
    position: 'absolute',
    right: 6,
    bottom: 6,
    padding: 2,
    borderRadius: 9,
    backgroundColor: colors.WHITE,
  },
  newDesignQuantityButton: {
    width: scaledWidth(32),
    height: scaledWidth(32),
    borderRadius: 8,
    backgroundColor: colors.RED,
  },
  viewDetailsRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    minHeight: 68,
    padding: 12,
  },
  button: { flex: 1 },
  link: {
    fontSize: 13,
    lineHeight: 24,
    color: colors.BRAND_BLACK,
    textDecorationLine: 'underline',
  },
  off: { color: colors.DISABLED_BUTTON },
});
