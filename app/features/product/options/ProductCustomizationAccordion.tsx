/*
 * Draws the options screen as one foldable section per group in sight, with the options as a
 * sideways row of cards. A press travels from the card to its section, which adds the group, lets
 * tellReplaced speak and hands both to the caller. The caller changes the selection, which comes
 * back through accordionList. A section itself remembers only whether it is open and which size is
 * looked at.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { memoByValue, useSteady } from '@/components/hooks/sparingRows';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { wantedIn } from '../groups/descriptions';
import { Energy } from '../parts/Energy';
import { Fold } from '../parts/Fold';
import { looks, MARGIN } from '../parts/looks';
import { CatalogueImage } from '../parts/pictures';
import { asGroupOf, tellReplaced } from '../parts/singleChoice';
import { Tag } from '../parts/Tag';
import { controlOf } from '../rules/choices';
import { hasWrongCount, isAvailable } from '../rules/exclusions';
import { writeMoney } from '../rules/prices';
import type { Exclusions } from '../rules/records';
import { isUpdated, type SizeChoice, sizesOf } from '../rules/sections';
import { chosenOf, type Group, isInSight, type Option } from '../rules/selection';
import { SizeDropDown } from './SizeDropDown';

interface Choosing {
  exclusions: Exclusions;
  /**
   * Reports the press alone; what quantity follows from it is for the caller to work out.
   */
  onPress: (group: Group, option: Option) => void;
}

/** The sections of the options screen. The first is open. */
export const ProductCustomizationAccordion = ({
  accordionList,
  ...choosing
}: Choosing & { accordionList: Group[] }) =>
  accordionList
    .filter(isInSight)
    .map((group, place) => (
      <Section key={group.key} {...choosing} group={group} isFirst={place === 0} />
    ));

/**
 * isFirst is read only when the section mounts. If the order of the groups changes later, a
 * section that is already there neither opens nor closes because of it.
 */
function Section({ group, isFirst, ...choosing }: Choosing & { group: Group; isFirst: boolean }) {
  const tenant = useTenant();
  const [isOpen, setOpen] = useState(isFirst);
  // Undefined until a size is picked, and then all cards that are not hidden are shown.
  const [size, setSize] = useState<SizeChoice>();
  // The card knows only its option, so the group is added here. tellReplaced gets the group as it
  // was before the press, in which the option about to be replaced is still chosen.
  const onPress = useSteady((option: Option) => {
    tellReplaced(group, option);
    choosing.onPress(group, option);
  });
  const sizes = sizesOf(group);
  // The price is for the whole quantity: a unitPrice of 30 with quantity 2 is written as 60. A
  // free option gives its name alone.
  const chosen = chosenOf(group)
    .filter(({ isHidden }) => !isHidden)
    .map(({ name, unitPrice, quantity }) =>
      unitPrice ? `${name} (+${writeMoney(unitPrice * quantity, tenant)})` : name,
    );
  // A wrong count is named before the choices. An empty summary hides the line under the name.
  const summary = [hasWrongCount(group) && wantedIn(group), ...chosen].filter(Boolean).join(', ');
  // What is chosen stays in sight, whichever size is looked at.
  const cards = group.modifiers.filter(
    (option) => !option.isHidden && (!size || option.size === size.size || option.quantity > 0),
  );

  // The list of cards is marked as a group by asGroupOf, and controlOf decides whether its cards
  // are read out as radios or as checkboxes. The size drop-down appears only where sizesOf finds
  // sizes.
  return (
    <View style={looks.lineBelow}>
      <Fold
        label={group.name}
        summary={summary}
        isOpen={isOpen}
        onPress={() => setOpen(!isOpen)}
        testID={`touchable-${group.id}`}
      >
        <View style={looks.row}>
          <Txt look="strong" style={looks.shrink} numberOfLines={2}>
            {group.name}
          </Txt>
          {isUpdated(group) && <Tag text={translate('updated')} isDark testID="txt-updated" />}
        </View>
        {summary !== '' && (
          <Txt look="detail" tone="grey" testID="txt-accordianItemDescription">
            {summary}
          </Txt>
        )}
      </Fold>
      {isOpen && sizes.length > 0 && (
        <SizeDropDown sizes={sizes} chosen={size} onChoose={setSize} />
      )}
      {isOpen && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.cards}
          {...asGroupOf(group)}
        >
          {cards.map((option) => (
            <OptionCard
              key={option.id}
              {...choosing}
              option={option}
              isRadio={controlOf(group) === 'radio'}
              onPress={onPress}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * Here onPress takes the option alone, so the version with the group is left out of the inherited
 * props.
 */
interface CardProps extends Omit<Choosing, 'onPress'> {
  option: Option;
  isRadio: boolean;
  onPress: (option: Option) => void;
}

/**
 * One option as a picture card. It holds no state: the border, the tick and what screen readers
 * hear all follow from the option's quantity.
 */
const OptionCard = memoByValue(function OptionCard({ option, isRadio, ...choosing }: CardProps) {
  const tenant = useTenant();
  const isChosen = option.quantity > 0;
  const isSoldOut = !isAvailable(option, choosing.exclusions);
  // Being sold out takes the place of the price. For a free option that is on sale the note is
  // false, which drops it from the label and from the card. The price is for one unit, unlike the
  // one in the summary.
  const note = isSoldOut
    ? translate('unavailable')
    : option.unitPrice > 0 && `+${writeMoney(option.unitPrice, tenant)}`;
  // A sold-out card is disabled only while it is not chosen. One that ran out after it was chosen
  // must still take a press, or the customer could not take it off.
  return (
    <TouchableOpacity
      style={[styles.card, isChosen && styles.chosen, isSoldOut && styles.soldOut]}
      onPress={() => choosing.onPress(option)}
      disabled={isSoldOut && !isChosen}
      accessibilityRole={isRadio ? 'radio' : 'checkbox'}
      aria-label={[option.name, note].filter(Boolean).join(' ')}
      {...stateForReaders({ checked: isChosen })}
      testID={`touchable-${option.id}`}
    >
      <CatalogueImage
        imageName={option.imageName}
        version={tenant.imageVersion ?? '1.0'}
        style={styles.picture}
      />
      <Txt look="label" isCentred numberOfLines={2}>
        {option.name}
      </Txt>
      {note !== false && (
        <Txt look="detail" tone="grey">
          {note}
        </Txt>
      )}
      <Energy value={option.contentData.caloricValue} />
      {isChosen && (
        <View style={styles.tick}>
          <Icon source={Images.selectionCheckbox} size={22} />
        </View>
      )}
    </TouchableOpacity>
  );
});

/**
 * Each card has a border of the same width and only its colour changes, so choosing one does not
 * shift the row.
 */
const styles = StyleSheet.create({
  cards: { gap: 10, paddingHorizontal: MARGIN, paddingBottom: 16 },
  card: {
    width: 124,
    alignItems: 'center',
    padding: 8,
    borderWidth: 2,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
  },
  chosen: { borderColor: colors.BLACK },
  soldOut: { backgroundColor: colors.WARM_GRAY },
  picture: { width: 80, height: 80, marginBottom: 4 },
  tick: { position: 'absolute', top: 6, right: 6 },
});
