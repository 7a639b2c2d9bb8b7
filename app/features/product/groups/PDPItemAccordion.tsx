/*
 * Draws one group of options as a foldable row. Closed, it shows the name, the tags and a one-line
 * description; open, it adds an ItemModifier for each option that is not hidden. The findings are
 * worked out once per render and feed both the description and the option rows, so the two agree
 * on what is wrong. Only the open state is kept here: the selection comes in as props, and the
 * rest of the props go on to the option rows.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { memoByValue } from '@/components/hooks/sparingRows';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { useTenant, useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Fold } from '../parts/Fold';
import { looks, MARGIN } from '../parts/looks';
import { asGroupOf } from '../parts/singleChoice';
import { CustomTag, MaxTag } from '../parts/Tag';
import { controlOf, withId } from '../rules/choices';
import { getItemExclusionData, hasTooMany, validateItemExclusion } from '../rules/exclusions';
import { getExcludedData } from '../rules/findings';
import { type Group, isSameSelection } from '../rules/selection';
import { getProductFullDescription } from './descriptions';
import { type Choosing, groupFor, ItemModifier } from './ItemModifier';

interface Props extends Choosing {
  group: Group;
  /**
   * The same group with its default choices. Without it the group counts as custom, and the option
   * rows get no defaults for their nested groups.
   */
  asItComes?: Group;
  isL3Screen: boolean;
}

/** A group of options. Closed, it says in one line what is chosen and what is wrong. */
function Accordion({ group, asItComes, isL3Screen, ...choosing }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  const tenant = useTenant();
  const showsCustomTag = useTenantValue('componentOptions.app.pdp.isShowCustomTag', true);
  const { exclusions } = choosing;
  const { name, modifiers, min, max } = group;

  const findings = getExcludedData(group, exclusions, isL3Screen);
  const description = getProductFullDescription(group, findings, exclusions, tenant);
  // Blocked by too many choices, or by what validateItemExclusion reports for these options and
  // the group's min. It picks the error icon over the milder pdpError one and reaches each option
  // row as isGroupBlocked. Without a finding no icon is drawn, even for a blocked group.
  const isBlocked =
    hasTooMany(group) ||
    validateItemExclusion(getItemExclusionData(exclusions), modifiers, min, true);
  const isCustom = !asItComes || !isSameSelection([group], [asItComes]);
  // A max of 0 is no limit and gets no tag. With a max of 3 the tag appears if the group's control
  // is a stepper, but not if it is a radio.
  const hasMax = max > 0 && controlOf(group) === 'stepper';
  // Parts that do not apply are false here and drop out when the label is joined.
  const spoken = [name, hasMax && `${translate('max')}${max}`, isCustom && translate('custom')];

  return (
    <View style={looks.lineBelow}>
      <Fold
        label={spoken.filter(Boolean).join(' ')}
        summary={description}
        isOpen={isExpanded}
        onPress={() => setExpanded(!isExpanded)}
        testID={`touchable-${group.id}`}
      >
        <View style={[looks.row, styles.title]}>
          <Txt look="strong" style={looks.shrink} testID="txt-accordianItemName">
            {name}
          </Txt>
          {hasMax && <MaxTag maxQuantity={max} />}
          {isCustom && showsCustomTag && <CustomTag />}
        </View>
        {description !== '' && (
          <View style={looks.row}>
            {findings.length > 0 && (
              <Icon source={isBlocked ? Images.error : Images.pdpError} size={15} />
            )}
            <Txt
              look="detail"
              tone="grey"
              style={looks.shrink}
              testID="txt-accordianItemDescription"
            >
              {description}
            </Txt>
          </View>
        )}
      </Fold>
      {isExpanded && (
        <View style={styles.options} {...asGroupOf(group)}>
          {modifiers
            .filter(({ isHidden }) => !isHidden)
            .map((option) => (
              <ItemModifier
                key={option.id}
                {...choosing}
                group={groupFor(option, group, exclusions)}
                option={option}
                ownDefaults={withId(asItComes?.modifiers, option.id)?.modgrps}
                findings={findings}
                isGroupBlocked={isBlocked}
              />
            ))}
        </View>
      )}
    </View>
  );
}

export const PDPItemAccordion = memoByValue(Accordion);

const styles = StyleSheet.create({
  title: { flexWrap: 'wrap', rowGap: 2 },
  options: {
    gap: 10,
    paddingVertical: 14,
    paddingHorizontal: MARGIN,
    backgroundColor: colors.WARM_GRAY,
  },
});
