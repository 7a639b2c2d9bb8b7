import { StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { GestureOpacity } from '@/components/buttons/touchables';
import { TouchReach } from '@/components/buttons/TouchReach';
import { VynQuantityModifier } from '@/components/choices/VynQuantityModifier';
import { VynImage } from '@/components/pictures/VynImage';
import { colors } from '@/theme/colors';
import { brandSansMedium } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { getProductMaxQuantity } from './rules/cardLines';
import type { Card } from './useCard';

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

export const EditSelectionsLink = ({ card: { given, item, nameVar } }: { card: Card }) => (
  <CardLink
    text={translate('editSelectionsBtnText')}
    name={nameVar}
    onPress={() => given.editSelection?.(item.id)}
    testID="btn-editSelections"
  />
);

function Stepper({ card, isDisabled }: { card: Card; isDisabled: boolean }) {
  const { given, item, setting } = card;
  const mayRemove = setting.plp.removeSingleItemInCartFromPLP;
  const maxQuantity = getProductMaxQuantity(given.productsData, item.id);
  const step = (increment: boolean) => () =>
    given.updateQuantityPlpPage?.({
      id: item.id,
      customizable: item.customizable,
      increment,
      maxQuantity,
      shownPrice: card.shownPrice,
    });
  return (
    <VynQuantityModifier
      isFromPLP
      quantity={card.lineItemQuantity}
      productName={card.nameVar}
      minQuantity={mayRemove ? 0 : undefined}
      maxQuantity={maxQuantity}
      disabledAddToCart={isDisabled}
      useNewDesign={card.lines.design === 'new'}
      customButtonStyle={styles.newDesignQuantityButton}
      onAdd={step(true)}
      onRemove={step(false)}
    />
  );
}

/** The button that adds a dish, and once the basket holds it, its count. */
export function ProductListingAddToCartIfEnabled({ card }: { card: Card }) {
  const { lines, item, isStoreClosed, lineItemQuantity } = card;
  const isDisabled = isStoreClosed || !lines.isAvailable;
  const label = `${translate('addToCart')} ${card.nameVar}`;

  if (lines.design === 'new') {
    return lineItemQuantity > 0 ? (
      <View style={[styles.imageOverlayAddToCart, styles.count]}>
        <Stepper card={card} isDisabled={isDisabled} />
      </View>
    ) : (
      <GestureOpacity
        onPress={card.add}
        disabled={isDisabled}
        activeOpacity={0.6}
        accessibilityRole="button"
        accessibilityLabel={label}
        style={[styles.imageOverlayAddToCart, styles.plus, isDisabled && styles.plusOff]}
        testID="btn-plpAddToCart"
      >
        <VynImage
          source={Images.plusQuantity}
          svgWidth={16}
          svgHeight={16}
          {...hiddenFromReaders}
        />
        <TouchReach height={PLUS} width={PLUS} />
      </GestureOpacity>
    );
  }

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
          label={isStoreClosed ? undefined : label}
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

const PLUS = scaledWidth(36);

const styles = StyleSheet.create({
  imageOverlayAddToCart: { position: 'absolute', right: 6, bottom: 6, borderRadius: 9 },
  plus: {
    width: PLUS,
    height: PLUS,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.WHITE,
    backgroundColor: colors.RED,
  },
  plusOff: { backgroundColor: colors.DISABLED_BUTTON },
  count: { padding: 2, backgroundColor: colors.WHITE },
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
