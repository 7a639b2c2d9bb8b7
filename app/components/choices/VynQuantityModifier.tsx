/*
 * Shows a quantity between a minus and a plus button and reports the wanted number when one is
 * pressed. The count is kept in local state beside the `quantity` it came from, so presses can
 * move it at once and a new `quantity` from the caller replaces it. `useLimits` weighs that count
 * and the props against the tenant's settings and decides which buttons are disabled. The same
 * hook asks for a notice when a product with a maximum can't be increased.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

import { accessibilityRoles } from '@/config/appConstants';
import { useTenant, useTenantValue } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, isNewBrand } from '@/theme/fonts';
import { type Drawing, Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders } from '../accessibility';
import { TouchReach } from '../buttons/TouchReach';
import { VynImage } from '../pictures/VynImage';

/** Menu data gives a bound as a number, as a text, or as false for none. */
type Bound = number | string | false | null;

interface Props {
  quantity?: number;
  /**
   * `before` is the count shown at the time of the press, so the caller can work out the
   * difference.
   */
  onAdd?: (quantity: number, before: number) => void;
  onRemove?: (quantity: number) => void;
  /** How many of the product the basket would hold in all its lines. */
  totalCount?: number;
  productName?: string;
  /** For the menu's listing: the count shows `quantity`, which changes after the basket has. */
  isFromPLP?: boolean;
  maxQuantity?: Bound;
  minQuantity?: Bound;
  /** Called when plus is disabled, to tell the customer that there can be no more. */
  renderMaxLimitToast?: () => void;
  disabledAddToCart?: boolean;
  /** In the new design a count of 0 shows only the plus, which stays the same button from then on. */
  useNewDesign?: boolean;
  /** New design only: the look of the buttons, and of minus where the last item can't be removed. */
  customButtonStyle?: StyleProp<ViewStyle>;
  customDisableButtonStyle?: StyleProp<ViewStyle>;
  customContainerStyle?: StyleProp<ViewStyle>;
}

/** Red where there is something to take away. */
function setMinusActiveCta(count: number, isRemovalAllowed = false): Drawing {
  if (count > 1 || isRemovalAllowed) {
    return isNewBrand ? Images.newMinusRed : Images.redActiveMinus;
  }
  return isNewBrand ? Images.newMinusBlack : Images.minuseBlack;
}

/**
 * Used while plus is enabled; a disabled plus gets its grey drawing from the component.
 */
function setPlusActiveCta(count: number): Drawing {
  if (count >= 1) return isNewBrand ? Images.newPlusRed : Images.redActivePlus;
  return isNewBrand ? Images.newPlusGrey : Images.pluse;
}

/** Whether plus or minus is disabled. */
function useLimits(props: Props, count: number) {
  const { quantity = 1, totalCount = 1, maxQuantity, minQuantity } = props;
  const { disabledAddToCart = false, renderMaxLimitToast } = props;
  // A tenant without this setting gets 0, which the check below takes as no limit.
  const limit = useTenant().maxItemCountPerLineItem || 0;
  const isRemovalAllowed = useTenantValue(
    'componentOptions.app.plp.removeSingleItemInCartFromPLP',
    false,
  );

  // False, null and 0 become 0 and undefined becomes NaN, so they all count as no maximum. The
  // text '3' counts as 3.
  const hasMaximum = Boolean(Number(maxQuantity));
  // Unlike for the maximum, false counts here: `Number(false)` is 0, so minus stops at 0 where the
  // last item may be removed.
  const hasMinimum = minQuantity !== undefined && minQuantity !== null;
  // The line limit looks at the larger of the two counts: with a limit of 5, a count of 1 and a
  // `totalCount` of 5, plus is disabled, because other lines already hold the rest.
  const isPlusDisabled =
    disabledAddToCart ||
    (limit !== 0 && Math.max(count, totalCount) >= limit) ||
    (hasMaximum && quantity >= Number(maxQuantity));
  // The stricter bound wins. A minimum of '2' disables minus at 2, and without a minimum it is
  // disabled at 1 unless the tenant allows the last item to be removed.
  const isMinusDisabled =
    disabledAddToCart ||
    (hasMinimum && count <= Number(minQuantity)) ||
    (!isRemovalAllowed && count <= 1);

  // As an effect event this reads the latest flags and callback without being a dependency. A
  // caller that passes a new function on each render therefore doesn't trigger the notice again.
  const tellLimit = useEffectEvent(() => {
    if (isPlusDisabled && hasMaximum) renderMaxLimitToast?.();
  });
  // Runs after mounting and whenever one of these values changes, not on a press, since a disabled
  // plus takes none. The notice can thus appear as soon as the product is shown at its maximum.
  useEffect(
    () => void tellLimit(),
    [count, quantity, totalCount, limit, minQuantity, maxQuantity, disabledAddToCart],
  );
  return { isPlusDisabled, isMinusDisabled, isRemovalAllowed };
}

/** Minus, count and plus. It only reports the wanted quantity: the caller changes the basket. */
export function VynQuantityModifier(props: Props) {
  const { quantity = 1, productName = '', isFromPLP = false, useNewDesign = false } = props;
  const [shown, setShown] = useState({ quantity, count: quantity });
  // Setting state during render swaps in the caller's new quantity before the old count is shown.
  // Only a changed `quantity` does so: after a press from 2 to 3, a render that still passes 2
  // leaves the 3 standing.
  if (shown.quantity !== quantity) setShown({ quantity, count: quantity });
  const { count } = shown;
  const { isPlusDisabled, isMinusDisabled, isRemovalAllowed } = useLimits(props, count);

  function step(by: 1 | -1) {
    const wanted = count + by;
    // Stores the unchanged `quantity` with the new count, otherwise the comparison above would
    // reset the count on the next render. On the listing the count stays put, so two quick presses
    // at 2 both ask for 3.
    if (!isFromPLP) setShown({ quantity, count: wanted });
    if (by === 1) props.onAdd?.(wanted, count);
    else props.onRemove?.(wanted);
  }

  // Hiding minus and count leaves `false` in their place among the row's children, so plus keeps
  // its position and React keeps its instance. Its label and test ID do change at 0.
  const isOnlyPlus = useNewDesign && count === 0;
  const greyMinus = isNewBrand ? Images.newMinusGrey : Images.minuseGray;
  const greyPlus = isNewBrand ? Images.newPlusGrey : Images.plusGray;
  return (
    <View style={[styles.row, useNewDesign && styles.compactRow, props.customContainerStyle]}>
      {!isOnlyPlus && (
        <>
          <StepButton
            icon={isMinusDisabled ? greyMinus : setMinusActiveCta(count, isRemovalAllowed)}
            compact={
              useNewDesign && {
                icon: Images.minusQuantity,
                style: isRemovalAllowed ? props.customButtonStyle : props.customDisableButtonStyle,
              }
            }
            label={`${translate('cartMinusBlack')}${productName}`}
            isDisabled={isMinusDisabled}
            onPress={() => step(-1)}
            testID="btn-decraseQuantity"
          />
          <View
            style={[styles.box, isNewBrand && styles.newBrandBox, useNewDesign && styles.compact]}
          >
            <Text
              style={[
                appStyles.label_ctatext,
                brandSansMedium(),
                styles.count,
                useNewDesign && styles.compactCount,
              ]}
              accessibilityRole={accessibilityRoles.text}
              accessibilityLabel={String(count)}
              testID="txt-updatedQuantity"
            >
              {count}
            </Text>
          </View>
        </>
      )}
      <StepButton
        icon={isPlusDisabled ? greyPlus : setPlusActiveCta(count)}
        compact={useNewDesign && { icon: Images.plusQuantity, style: props.customButtonStyle }}
        label={
          isOnlyPlus
            ? `${translate('addToCart')} ${productName}`
            : `${translate('cartAdd')}${productName}`
        }
        isDisabled={isPlusDisabled}
        onPress={() => step(1)}
        testID={isOnlyPlus ? 'btn-plpAddToCart' : 'btn-increaseQuantity'}
      />
    </View>
  );
}

/**
 * `icon` already reflects whether the button is disabled. The compact look ignores it and uses its
 * own drawing, which is dimmed through its style instead.
 */
interface StepButtonProps {
  icon: Drawing;
  /** The look of the new listing design. */
  compact: false | { icon: Drawing; style: StyleProp<ViewStyle> };
  label: string;
  /**
   * Stops presses and also adds the translated word for disabled to the spoken label.
   */
  isDisabled: boolean;
  onPress: () => void;
  testID: string;
}

function StepButton({ icon, compact, label, isDisabled, onPress, testID }: StepButtonProps) {
  // The compact drawing is a small sign inside a filled button of 30, while the other drawing
  // takes up the full 30 itself.
  const picture = compact ? 13 : 30;
  return (
    <TouchableOpacity
      onPress={onPress}
      disabled={isDisabled}
      accessible
      accessibilityRole={accessibilityRoles.button}
      accessibilityLabel={isDisabled ? `${label} ${translate('disabled')}` : label}
      testID={testID}
    >
      <View
        style={
          compact && [styles.compactButton, isDisabled && styles.compactDisabled, compact.style]
        }
      >
        <VynImage
          source={compact ? compact.icon : icon}
          isSvgImage
          svgWidth={scaledWidth(picture)}
          svgHeight={scaledHeight(picture)}
          {...hiddenFromReaders}
        />
      </View>
      <TouchReach height={scaledHeight(30)} width={scaledWidth(30)} />
    </TouchableOpacity>
  );
}

/**
 * Order matters where these are combined: `compact` follows `newBrandBox` and removes its side
 * margins but leaves its border and height. `compactButton` takes its height from `scaledWidth`
 * too, which keeps it square on every screen.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  compactRow: { gap: 2 },
  box: { width: scaledWidth(40), alignItems: 'center', justifyContent: 'center' },
  newBrandBox: {
    width: scaledWidth(30),
    height: scaledHeight(30),
    marginHorizontal: scaledWidth(5),
    borderWidth: 1,
    borderColor: colors.BLACK_PRESSED_OPACITY,
    borderRadius: 4,
  },
  compact: { width: scaledWidth(30), marginHorizontal: 0 },
  count: { fontSize: 16, color: colors.BLACK },
  compactCount: { fontSize: 14 },
  compactButton: {
    width: scaledWidth(30),
    height: scaledWidth(30),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colors.BRAND_BLACK,
  },
  compactDisabled: { opacity: 0.4 },
});
