/*
 * Shows a modal list of add-ons and puts the chosen ones into the basket, one at a time. The list
 * is worked out from the basket on each render, so it follows what has been added. A press either
 * opens the add-on's own page or sends a line, checks the price charged, records the event, and
 * then confirms or closes. The parent owns the visibility and learns through `hideIndulgetAddOns`
 * why the sheet goes away.
 */
import { useState } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { HeaderIconButton } from '@/components/header/HeaderIconButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { ModalComponent } from '@/components/modals/ModalComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { POPUP } from '@/config/appConstants';
import { getPayload } from '@/features/basket';
import { selectExclusions, selectFlatMenu } from '@/features/menu';
import type { Basket } from '@/records/basket';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectBasket } from '@/store/selectors';
import { useTenant, useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { ItemUnavailableModal } from '../adding/ItemUnavailableModal';
import { shownBeforeAdding } from '../adding/priceCheck';
import { isSoldOut } from '../adding/steps';
import { useAddDialogs } from '../adding/useAddDialogs';
import type { PDPParams } from '../page/params';
import { Foot } from '../parts/ConfirmSelectionFloatingButton';
import { looks, MARGIN } from '../parts/looks';
import { addLines } from '../quickAdd/addLines';
import { addIndulgenteAddOnsItemAnalytics, addonAddToCartAnalytics } from '../quickAdd/events';
import { getFilteredRecommendedItemsPLP } from '../quickAdd/recommendations';
import { addOnsOf, isAvailableNow, needsChoice } from '../rules/recommendations';
import type { AddOn, Exclusions, ProductItem } from '../rules/records';
import {
  checkIfRestrictedAddOnsShouldBeDisabled,
  isRestrictedAddon,
} from '../rules/restrictedAddOns';
import { getInitalModifierLst, isSameSelection } from '../rules/selection';
import { storeTimeNow } from '../storeTime';
import { renderAddToCartToastMessageForAddOns } from './addedMessage';
import { AddOnRow } from './AddOnRow';
import { FirstLook } from './FirstLook';

const ADDED_MESSAGE_MILLIS = 5000;
/** iOS pushes no screen while a modal is still closing. */
const MODAL_CLOSE_MILLIS = 500;

interface Props {
  /** The product that has just been added; its rules name the add-ons. */
  itemDetails?: ProductItem;
  /** Shown over the menu, which passes the add-ons as `recommProducts`. */
  isPLPAddOns?: boolean;
  recommProducts?: AddOn[];
  /**
   * `areAllTaken` is true only after an add that leaves nothing more to offer. `restoreLater` is
   * true when the sheet gives way to an add-on's page. Closing by hand passes a plain false.
   */
  hideIndulgetAddOns: (areAllTaken: boolean, leave?: boolean, restoreLater?: boolean) => void;
}

/**
 * Ties an add-on to the product and rule that recommended it. The same fields go into the page's
 * params and into the basket line, so both ways of adding carry them. A list of rule names counts
 * by its first entry: [{ value: 'A' }] gives 'A', and an empty list gives undefined.
 */
const tieOf = ({ parentId, ruleName, recommendationType = 'addons' }: AddOn) => ({
  parentId,
  ruleName: Array.isArray(ruleName) ? ruleName[0]?.value : ruleName,
  recommendationType,
});

/** None for an add-on as it comes. Where a default has run out, what is left of it is named. */
function choicesToSend({ modgrps }: AddOn, exclusions: Exclusions) {
  // The defaults are worked out with the current exclusions, then again with none. Only a
  // difference between the two makes the request spell out its choices.
  const left = getInitalModifierLst(modgrps, exclusions);
  return isSameSelection(left, getInitalModifierLst(modgrps, [])) ? [] : getPayload(left);
}

function openPageOf(addOn: AddOn): void {
  const { id, categoryId } = addOn;
  const params: PDPParams = {
    itemId: id,
    productId: id,
    categoryId,
    addonFlow: true,
    ...tieOf(addOn),
  };
  const open = () => navigation.push(stackNavigation.PDP, { ...params });
  // The caller hides the sheet just before this, which may unmount it. The timer belongs to no
  // component, so the page still opens.
  if (Platform.OS === 'ios') setTimeout(open, MODAL_CLOSE_MILLIS);
  else open();
}

/** Offers what goes with a product that has just been added. It is mounted only while it is wanted. */
export function PDPAddOnsComponent(props: Props) {
  const { itemDetails, isPLPAddOns = false, recommProducts, hideIndulgetAddOns } = props;
  const tenant = useTenant();
  const cartData = useSelector(selectBasket);
  const exclusions = useSelector(selectExclusions);
  const { itemMapById } = useSelector(selectFlatMenu);
  const opensPages = useTenantValue('componentOptions.plp.navToPDPWhenAddAddonsItem', false);
  const { top } = useSafeAreaInsets();
  // `isRunning` disables the button of every row, so a second add-on cannot be pressed while one
  // is on its way.
  const { run, isRunning } = useAttempt();
  const { acceptsPrice, dialogs } = useAddDialogs();
  const [message, showMessage] = useTimedMessage(ADDED_MESSAGE_MILLIS);
  const [wasSoldOut, setSoldOut] = useState(false);

  // Takes the basket as an argument because it is asked twice: about the basket on screen, and
  // about the one that an add has just returned.
  const leftFor = (basket?: Partial<Basket>): AddOn[] =>
    isPLPAddOns
      ? getFilteredRecommendedItemsPLP({ recommProducts, cartData: basket })
      : addOnsOf(itemDetails, basket, exclusions, storeTimeNow());
  const shown = leftFor(cartData);

  const addIndulgenteAddOnsItem = (addOn: AddOn, price: number) =>
    run(async (isWanted) => {
      // An add-on that needs a choice cannot be added from a row. Where the tenant allows pages,
      // its page takes over and nothing is sent from here.
      if (opensPages && needsChoice(addOn, exclusions)) {
        hideIndulgetAddOns(false, false, true);
        return openPageOf(addOn);
      }
      const modGrps = choicesToSend(addOn, exclusions);
      const line = { Id: addOn.id, quantity: 1, modGrps, ...tieOf(addOn) };
      // Must come before `addLines`, since it notes the quantities held now. `riseSince` looks for
      // a line that has grown: with 1 held before and 2 after, it finds the line. Noted after the
      // add, it would compare 2 with 2 and find no rise.
      const priced = shownBeforeAdding(addOn.id, price);
      const added = await addLines([{ ...line, isRestrictedAddon: isRestrictedAddon(addOn) }]);
      // Only the sold-out code opens the pop-up. Any other refusal leaves it shut, and either way
      // the attempt ends before the price check and the events.
      if (!added.ok) return setSoldOut(isSoldOut(added.response));
      // When the price is not accepted, no event is recorded, no message appears and the sheet
      // stays as it is.
      if (!(await acceptsPrice(priced))) return;

      const place = isPLPAddOns ? 'plp' : 'pdp';
      // `cartData` and `shown` are those of the render in which the button was pressed, so the
      // events describe the basket and the list from before the add.
      addonAddToCartAnalytics(addOn, itemMapById, { cartData }, shown, POPUP, place, itemDetails);
      addIndulgenteAddOnsItemAnalytics(addOn, itemMapById, { cartData }, tenant);
      // Uses the returned basket, as `cartData` here is still the old one. Add-ons outside their
      // hours do not count: if only those are left, the sheet closes as though all were taken.
      if (leftFor(added.basket).some((other) => isAvailableNow(other, storeTimeNow()))) {
        showMessage(translate('induldentAddOnsAddedMessage'));
      } else if (isWanted()) hideIndulgetAddOns(true);
    });

  const close = () => hideIndulgetAddOns(false);
  const title = translate('induldentAddOnsHeading');
  const mainElement = (
    <View style={[looks.screen, { paddingTop: top }]}>
      <View style={[looks.row, styles.head]}>
        <View style={looks.fill}>
          <SectionHeading title={title} testID="txt-addonsTitle" />
        </View>
        <HeaderIconButton
          icon={Images.closeIcon}
          labelKey="close"
          onPress={close}
          testID="btn-addonsClose"
        />
      </View>
      <ScrollView contentContainerStyle={styles.list} showsVerticalScrollIndicator={false}>
        {shown.map((addOn) => (
          <AddOnRow
            key={addOn.id}
            addOn={addOn}
            isPLPAddOns={isPLPAddOns}
            disabled={
              isRunning || checkIfRestrictedAddOnsShouldBeDisabled(tenant, { cartData }, addOn)
            }
            onAdd={(price) => addIndulgenteAddOnsItem(addOn, price)}
          />
        ))}
      </ScrollView>
      {renderAddToCartToastMessageForAddOns(message !== undefined, message ?? '')}
      <Foot>
        <ActionButton
          text={translate(isPLPAddOns ? 'continueOrdering' : 'continue')}
          onPress={close}
          isMain
          style={looks.fill}
          testID="btn-addonsContinue"
        />
      </Foot>
      <ItemUnavailableModal
        isVisible={wasSoldOut}
        showContinueBtn
        showOutOfStockText
        hideErrorModal={() => setSoldOut(false)}
        browseMenu={() => setSoldOut(false)}
      />
      {dialogs}
      <FirstLook />
    </View>
  );
  // Over the menu the modal disappears once its list is empty. After a product it stays up even
  // with an empty list, until the parent hides it.
  return (
    <ModalComponent
      isVisible={shown.length > 0 || !isPLPAddOns}
      onRequestClose={close}
      accessibilityLabel={title}
      mainElement={mainElement}
    />
  );
}

const styles = StyleSheet.create({
  head: { minHeight: 64, paddingVertical: 10, paddingLeft: MARGIN, paddingRight: 10 },
  list: { gap: 14, paddingHorizontal: MARGIN, paddingBottom: MARGIN },
});
