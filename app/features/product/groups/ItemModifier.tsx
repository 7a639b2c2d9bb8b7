/*
 * Draws one option of a group with its border, card, stepper and the button to its own groups.
 * groupFor first boils the group down to what this row depends on, so the memoized row can stay as
 * it is when others change. Availability and findings become hindrances, which steer both the
 * border and the card. The row keeps no choice itself: each press is reported through onChange as
 * a new quantity or as new groups of the option.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';

import { memoByValue } from '@/components/hooks/sparingRows';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { SELECTION_REQUIRED_L3, UNAVAILABLE_L3 } from '@/config/appConstants';
import { exclusionItemData } from '@/features/menu';
import navigation from '@/routes/navigation';
import { selectStoreId } from '@/store/selectors';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { analyticsUpsizeItem } from '../page/events';
import { looks } from '../parts/looks';
import {
  type Change,
  controlOf,
  getModifierMaxLimit,
  getModifierMinLimit,
  isFull,
  quantityAfterPress,
} from '../rules/choices';
import { getModGrpsExcludedData, isAvailable } from '../rules/exclusions';
import { checkItemIsExcluded, type Finding } from '../rules/findings';
import type { Exclusions } from '../rules/records';
import type { Group, Option, Selection } from '../rules/selection';
import { type Hindrances, PDPCustomizeModelAu } from './PDPCustomizeModelAu';
import { VynQuantityStepper } from './VynQuantityStepper';

/** What the screen of an option's own groups is opened with. */
export interface ModifiersParams {
  modGrpsData?: Selection;
  /** The same groups as they come. */
  initialAccordionList?: Selection;
  title?: string;
  productTitle?: string;
  /**
   * Receives the groups chosen on that screen. The row that opened it reports them as a change of
   * its option.
   */
  clickConfirmSelection?: (groups: Selection) => void;
}

/** What all groups of a screen share. */
export interface Choosing {
  productTitle: string;
  exclusions: Exclusions;
  /**
   * A change names its group and option and carries either a quantity or modgrps. PDPCustomization
   * tells the two apart by whether the key quantity is present.
   */
  onChange: (change: Change) => void;
  setLimitToast: (max: number) => void;
}

/** What a row needs of its group, without what changes with other rows: that would redraw this one. */
export function groupFor(option: Option, group: Group, exclusions: Exclusions) {
  // Undefined means that a press cannot change the quantity. The row then shows the limit or does
  // nothing.
  const next = quantityAfterPress(group, option, exclusions);
  // A default option that is alone in its group, has quantity 1 and no next quantity is fixed: its
  // tick is drawn but takes no press. With a second option in the group it is fixed only if it is
  // unavailable.
  return {
    key: group.key,
    name: group.name,
    min: group.min,
    max: group.max,
    control: controlOf(group),
    isFull: isFull(group),
    least: getModifierMinLimit(group),
    most: getModifierMaxLimit(group, option),
    quantityAfterPress: next,
    // The group needs it, and it is all that there is, or has run out.
    isFixed:
      option.quantity > 0 &&
      next === undefined &&
      ((group.modifiers.length === 1 && option.isDefault) || !isAvailable(option, exclusions)),
  };
}

interface Props extends Choosing {
  group: ReturnType<typeof groupFor>;
  option: Option;
  ownDefaults?: Selection;
  findings: Finding[];
  /**
   * Changes only the icon beside the text of a sold-out option, not what can be pressed.
   */
  isGroupBlocked: boolean;
}

/** One option of a group: its card, and below it its count and the way to its own groups. */
function OptionRow(props: Props) {
  const { group, option, findings, exclusions, productTitle, onChange } = props;
  const hasStore = useSelector(selectStoreId) !== '';
  const { control, isFixed } = group;
  // Several of these can be true at once. The border and the remark each choose by their own order
  // of precedence.
  const hindrances: Hindrances = {
    isSoldOut: exclusionItemData(exclusions, option.id),
    cannotBeMade: getModGrpsExcludedData(option, exclusions),
    lacksIngredient: checkItemIsExcluded(findings, option.id, UNAVAILABLE_L3),
    needsChoice: checkItemIsExcluded(findings, option.id, SELECTION_REQUIRED_L3),
  };
  const canBeHad = isAvailable(option, exclusions);
  // What can no longer be had can still be taken back.
  const isUsable = hasStore && (canBeHad || option.quantity > 0);
  const hasStepper = isUsable && control === 'stepper';
  // Stricter than the stepper: an option that has run out but is still chosen can be counted down,
  // yet its own groups can no longer be opened.
  const hasOwnGroups = isUsable && canBeHad && option.modgrps.length > 0;
  const place = { groupKey: group.key, optionId: option.id };

  function clickCheckedBtn() {
    const quantity = group.quantityAfterPress;
    // At quantity 0 the group is full, so the customer is told its maximum. An option already
    // chosen that cannot be dropped stays as it is, without a message.
    if (quantity === undefined) return option.quantity === 0 && props.setLimitToast(group.max);
    onChange({ ...place, quantity });
    // A quantity of 0 takes the option back, and that is not logged as an upsize.
    if (quantity > 0) analyticsUpsizeItem(productTitle, option.name, group.name);
  }

  const onCustomisePress = () =>
    navigation.push('PDPModifiers', {
      modGrpsData: option.modgrps,
      initialAccordionList: props.ownDefaults,
      title: group.name,
      productTitle,
      clickConfirmSelection: (modgrps) => onChange({ ...place, modgrps }),
    } satisfies ModifiersParams);

  return (
    <View
      style={[styles.row, { borderColor: borderColorFunction(hindrances, group.min, option) }]}
      testID={`option-${option.id}`}
    >
      <PDPCustomizeModelAu
        {...hindrances}
        option={option}
        control={control}
        hasStore={hasStore}
        isGroupBlocked={props.isGroupBlocked}
        onTick={isUsable && !isFixed && control !== 'stepper' ? clickCheckedBtn : undefined}
      />
      {(hasStepper || hasOwnGroups) && (
        <View style={[looks.row, looks.lineAbove, styles.controls]}>
          {hasStepper && (
            <VynQuantityStepper
              quantity={option.quantity}
              productName={option.name}
              min={group.least}
              max={group.most}
              disableAddFlag={group.isFull}
              onChange={(quantity) => onChange({ ...place, quantity })}
              setLimitToast={() => props.setLimitToast(group.max)}
            />
          )}
          {hasOwnGroups && <PDPCustomizeBtn option={option} onPress={onCustomisePress} />}
        </View>
      )}
    </View>
  );
}

/**
 * groupFor builds a new object at each call, so a comparison by reference would find every row
 * changed.
 */
export const ItemModifier = memoByValue(OptionRow);

/** Red for what holds the order up, orange for what it can do without. */
function borderColorFunction(hindrances: Hindrances, min: number, { quantity }: Option): string {
  const { isSoldOut, cannotBeMade, lacksIngredient, needsChoice } = hindrances;
  // Tested first, so a missing ingredient gives orange even in a required group. A sold-out option
  // is orange with a minimum of 0 and red with a minimum of 1.
  if (lacksIngredient || (isSoldOut && min === 0)) return colors.CLOSINGSOON_ORNAGE;
  if (isSoldOut || cannotBeMade || needsChoice) return colors.RED_ORANGE;
  return quantity > 0 ? colors.BLACK : colors.LIGHT_GRAY;
}

function PDPCustomizeBtn({ option, onPress }: { option: Option; onPress: () => void }) {
  const text = translate(option.edited ? 'Edit' : 'Customise');
  // An option must be chosen before its own groups can be edited. Until then the button is drawn
  // faded and takes no press.
  const isChosen = option.quantity > 0;
  return (
    <TouchableOpacity
      style={styles.customise}
      onPress={onPress}
      disabled={!isChosen}
      accessibilityRole="button"
      aria-label={`${text} ${option.name}`}
      testID="btn-pdpCustomise"
    >
      <View style={[looks.row, !isChosen && styles.faded]}>
        <Txt look="label">{text}</Txt>
        <Icon source={Images.editPencle} size={16} />
      </View>
    </TouchableOpacity>
  );
}

/**
 * The automatic left margin keeps the customise button at the right edge, with or without a
 * stepper beside it.
 */
const styles = StyleSheet.create({
  row: { borderWidth: 1, borderRadius: 8, backgroundColor: colors.WHITE },
  controls: { marginHorizontal: 6 },
  customise: { marginLeft: 'auto', minHeight: 44, justifyContent: 'center', paddingHorizontal: 10 },
  faded: { opacity: 0.6 },
});
