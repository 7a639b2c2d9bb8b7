/*
 * Draws the pressable card of an option: tick, name, price or remark, and picture. Whether it can
 * be pressed is settled by its parent, which passes onTick or leaves it out. The hindrances then
 * decide what replaces the price, which remark is added and whether the picture fades. Options
 * counted with a stepper get no tick and no control role here, as their count is changed below the
 * card.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { Icon } from '@/components/pictures/Icon';
import { VynProductImage } from '@/components/pictures/VynProductImage';
import { Txt } from '@/components/texts/Txt';
import { useTenant, useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Energy } from '../parts/Energy';
import { looks } from '../parts/looks';
import { CatalogueImage, Tick } from '../parts/pictures';
import type { Control } from '../rules/choices';
import { writeMoney } from '../rules/prices';
import type { Option } from '../rules/selection';

/** What stands in the way of an option. */
export interface Hindrances {
  /**
   * Puts a remark in place of the whole price line, energy included.
   */
  isSoldOut: boolean;
  /** All that one of its required groups offers has run out. */
  cannotBeMade: boolean;
  /**
   * Leaves price, tick and picture as they are and only adds a remark.
   */
  lacksIngredient: boolean;
  needsChoice: boolean;
}

interface Props extends Hindrances {
  option: Option;
  control: Control;
  hasStore: boolean;
  /** Its group cannot be ordered as it is. */
  isGroupBlocked: boolean;
  /** None where the tick cannot be changed. */
  onTick?: () => void;
}

/** An option with its tick, price and picture. */
export function PDPCustomizeModelAu(props: Props) {
  const { option, control, isSoldOut, cannotBeMade, needsChoice, onTick } = props;
  const fromContent = useTenantValue('componentOptions.app.pdp.getImageFromContent', false);
  // Fades the picture and takes the tick away, unless onTick is given. An option that has run out
  // while chosen thus keeps a tick by which it can be removed.
  const isOff = isSoldOut || cannotBeMade;
  const isChosen = option.quantity > 0;
  const remark = getUnavailableItemText(props);
  // It has no label: that would keep readers from the price, and from what stands in the way.
  const asControl = control !== 'stepper' && {
    accessibilityRole: control,
    ...stateForReaders({ checked: isChosen }),
  };

  // With a stepper the card is no single element for screen readers, so its texts can be reached
  // one by one. Otherwise it is read as one radio button or checkbox.
  return (
    <TouchableOpacity
      style={[looks.row, styles.card]}
      onPress={onTick}
      disabled={!onTick}
      accessible={control !== 'stepper'}
      testID="btn-itemModifierName"
      {...asControl}
    >
      {asControl && props.hasStore && (!isOff || onTick) && (
        <Tick isOn={isChosen} isRadio={control === 'radio'} />
      )}
      <View style={styles.lines}>
        <Txt look="strong" testID="txt-itemModifierName">
          {option.name}
        </Txt>
        {isSoldOut ? (
          <Remark text={translate('currentlyUnavailable')} isGrave={props.isGroupBlocked} />
        ) : (
          <PriceLine option={option} control={control} hasEnergy={!cannotBeMade} />
        )}
        {remark !== '' && <Remark text={remark} isGrave={needsChoice} />}
      </View>
      <View style={isOff && styles.faded}>
        {fromContent ? (
          <VynProductImage
            imageData={option.contentData}
            imageWidth={600}
            imageStyle={styles.picture}
          />
        ) : (
          <CatalogueImage imageName={option.imageName} style={styles.picture} />
        )}
      </View>
    </TouchableOpacity>
  );
}

function getUnavailableItemText({
  lacksIngredient,
  cannotBeMade,
  needsChoice,
}: Hindrances): string {
  // One remark at most comes from here, and the missing ingredient wins over the other two. A
  // choice still to be made is mentioned only when nothing else hinders the option.
  if (lacksIngredient) return translate('ingredientUnavailable');
  if (cannotBeMade) return translate('currentlyUnavailable');
  return needsChoice ? translate('customiseRequired') : '';
}

/**
 * The graver icon marks what keeps the group or the option from being ordered as it is.
 */
const Remark = ({ text, isGrave }: { text: string; isGrave: boolean }) => (
  <View style={looks.row}>
    <Icon source={isGrave ? Images.error : Images.pdpError} size={15} />
    <Txt look="detail" tone="grey" style={looks.shrink} testID="txt-pdpDisplayText">
      {text}
    </Txt>
  </View>
);

type PriceProps = Pick<Props, 'option' | 'control'> & { hasEnergy: boolean };

function PriceLine({ option: { unitPrice, contentData }, control, hasEnergy }: PriceProps) {
  const tenant = useTenant();
  const isCounted = control === 'stepper';
  // The hook stands before the || so that it runs on every render. Behind !isCounted it would be
  // skipped for ticked options, and the order of hooks would change with the control. Ticked
  // options always get the plus, counted ones only if the tenant asks for it.
  const hasPlus = useTenantValue('componentOptions.app.pdp.showPlusSymbol', false) || !isCounted;
  // A price of 0 reads as free on a checkbox or stepper, while a radio option at 0 shows no price
  // text at all.
  const isFree = unitPrice === 0 && control !== 'radio';
  // The energy value is told whether a text precedes it. For a radio option at 0 it stands first
  // in the line.
  return (
    <View style={[looks.row, styles.wrapping]}>
      {isFree && (
        <Txt look="detail" tone="grey" testID="txt-freeModifier">
          {translate('free')}
        </Txt>
      )}
      {unitPrice > 0 && (
        <Txt look="label" testID={isCounted ? 'txt-modifierPrice' : 'txt-plusModifierPrice'}>
          {`${hasPlus ? '+' : ''}${writeMoney(unitPrice, tenant)}`}
        </Txt>
      )}
      {hasEnergy && (
        <Energy value={contentData.caloricValue} isAfterText={isFree || unitPrice > 0} />
      )}
    </View>
  );
}

/**
 * The texts start from a basis of 90 and take up the remaining width. If even that does not fit
 * beside tick and picture, the card wraps.
 */
const styles = StyleSheet.create({
  card: { flexWrap: 'wrap', gap: 12, paddingVertical: 8, paddingHorizontal: 12 },
  lines: { flexGrow: 1, flexShrink: 1, flexBasis: 90 },
  wrapping: { flexWrap: 'wrap', rowGap: 0 },
  picture: { width: 64, height: 64, borderRadius: 8 },
  faded: { opacity: 0.2 },
});
