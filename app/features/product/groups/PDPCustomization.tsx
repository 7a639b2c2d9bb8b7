import type { Ref } from 'react';
import { View } from 'react-native';

import { useSteady } from '@/components/hooks/sparingRows';

import { tellReplaced } from '../parts/singleChoice';
import { type Change, withId, withKey } from '../rules/choices';
import { isInSight, type Selection } from '../rules/selection';
import type { Choosing } from './ItemModifier';
import { PDPItemAccordion } from './PDPItemAccordion';

interface Props extends Choosing {
  accordionList: Selection;
  /** The same groups as they come. */
  initialData: Selection;
  /** They are an option's own groups. */
  isL3Screen?: boolean;
  /** The group that the screen may have to scroll to, and the handle to find it by. */
  target?: { groupKey?: string; ref: Ref<View> };
}

/** The groups of a product or of one of its options. They only report moves; the screen keeps the choice. */
export function PDPCustomization(props: Props) {
  const { accordionList, initialData, isL3Screen = false, target, ...choosing } = props;
  const onChange = useSteady((change: Change) => {
    const group = withKey(accordionList, change.groupKey);
    const pressed = withId(group?.modifiers, change.optionId);
    if (group && pressed && 'quantity' in change) tellReplaced(group, pressed);
    choosing.onChange(change);
  });
  const setLimitToast = useSteady(choosing.setLimitToast);
  return accordionList.filter(isInSight).map((group) => (
    <View key={group.key}>
      {group.key === target?.groupKey && <View ref={target.ref} collapsable={false} />}
      <PDPItemAccordion
        {...choosing}
        {...{ onChange, setLimitToast }}
        group={group}
        asItComes={withKey(initialData, group.key)}
        isL3Screen={isL3Screen}
      />
    </View>
  ));
}
