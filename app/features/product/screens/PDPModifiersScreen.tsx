/*
 * Lets the customer change the groups inside one option and hands the result back through a
 * callback in the route's parameters. The parameters give the starting choices, `modGrpsData`, and
 * the groups as they come, `initialAccordionList`. A press becomes a move that `changeSelection`
 * applies to local state, and what is shown, priced and confirmed is that state after
 * `keepAllowed` has applied the current exclusions. The header's close button leaves at once if
 * nothing differs from the start, and otherwise asks first.
 */
import { useLayoutEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { useSelector } from 'react-redux';

import { VynHeaderTitle } from '@/components/header';
import { HeaderIconButton } from '@/components/header/HeaderIconButton';
import { selectExclusions } from '@/features/menu';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import type { ModifiersParams } from '../groups/ItemModifier';
import { PDPCustomization } from '../groups/PDPCustomization';
import { ConfirmSelectionFloatingButton, Foot } from '../parts/ConfirmSelectionFloatingButton';
import { PdpToastWithLink } from '../parts/errorToasts';
import { looks } from '../parts/looks';
import { RunOutNotice, useLimitToast } from '../parts/useLimitToast';
import { changeSelection, keepAllowed } from '../rules/choices';
import { soldOutChoices, validateItemExclusionAndDisableAdd } from '../rules/exclusions';
import { getModgrpsPrice, writeMoney } from '../rules/prices';
import { isSameSelection, type Selection } from '../rules/selection';

/** The groups of one option. Nothing reaches the product until the customer confirms. */
export default function PDPModifiersScreen(props: ScreenProps<ModifiersParams | undefined>) {
  const { navigation, route } = props;
  const { modGrpsData = [], initialAccordionList = modGrpsData, title = '' } = route.params ?? {};
  const tenant = useTenant();
  const exclusions = useSelector(selectExclusions);
  const [picked, setPicked] = useState(modGrpsData);
  // The store may run out of something while the screen is open.
  const read = (choices: Selection) => keepAllowed(choices, initialAccordionList, exclusions);
  // Computed on each render and not stored, so `picked` keeps an option that has run out until the
  // next move overwrites it. The notice about sold-out choices depends on that, for it reads
  // `picked`.
  const selection = read(picked);
  const [isAsking, setAsking] = useState(false);
  const { toast, setLimitToast } = useLimitToast();
  // Ids and quantities of chosen options are compared, nested ones included. A choice dropped
  // because of the exclusions therefore counts as a change too.
  const isChanged = !isSameSelection(selection, modGrpsData);

  // `isChanged` has to be a dependency, because `close` captures it: an outdated one would leave
  // without asking. A second press on close while the question is open takes the question away
  // again.
  useLayoutEffect(() => {
    const close = () => (isChanged ? setAsking((was) => !was) : navigation.goBack());
    navigation.setOptions({
      headerTitle: () => (
        <VynHeaderTitle headerTitle={`${translate('cutomizeYour')} ${title}`} isPdpCustomization />
      ),
      headerTitleAlign: 'center',
      headerBackVisible: false,
      headerLeft: () => null,
      headerRight: () => (
        <HeaderIconButton
          icon={Images.closeIcon}
          labelKey="close"
          onPress={close}
          testID="btn-close"
        />
      ),
    });
  }, [navigation, title, isChanged]);

  // Passes on `selection`, not `picked`, so the caller gets the choices as the exclusions have
  // left them.
  function confirm() {
    route.params?.clickConfirmSelection?.(selection);
    navigation.goBack();
  }

  // Leaves without the callback, so the caller is told of no change.
  function cancel() {
    setAsking(false);
    navigation.goBack();
  }

  // Relative to the choices the screen opened with. The sign is written apart from the amount,
  // hence `Math.abs`: −50 shows as a minus and the money for 50, and 0 shows no price at all.
  const change = getModgrpsPrice(selection) - getModgrpsPrice(modGrpsData);
  return (
    <View style={looks.screen}>
      <ScrollView>
        <PDPCustomization
          accordionList={selection}
          initialData={initialAccordionList}
          isL3Screen
          productTitle={route.params?.productTitle ?? ''}
          exclusions={exclusions}
          onChange={(move) =>
            setPicked((was) => changeSelection(read(was), move, initialAccordionList))
          }
          setLimitToast={setLimitToast}
        />
      </ScrollView>
      {!toast && <RunOutNotice options={soldOutChoices(exclusions, picked)} />}
      <Foot>
        <ConfirmSelectionFloatingButton
          buttonText={translate('confirmSelections')}
          price={change ? `${change > 0 ? '+' : '-'} ${writeMoney(Math.abs(change), tenant)}` : ''}
          disabled={validateItemExclusionAndDisableAdd(exclusions, selection)}
          confirmSelection={confirm}
        />
      </Foot>
      {toast}
      <PdpToastWithLink
        showToast={isAsking}
        onDismiss={() => setAsking(false)}
        onCancelSelections={cancel}
      />
    </View>
  );
}
