/*
 * Shows the order type, the delivery address and the store of an order being set up, each with a
 * Change link where getChangeCTA offers one. A press on such a link passes through useLeaving,
 * which may first ask about the cart, and then navigates with the situation as edited so far. The
 * courier address is the exception and opens directly. For a reorder, warnings appear where the
 * type or store differs from the order in force. The flat and the picked time belong to the parent
 * and come in as props.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { translate } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';
import { getFlatNo } from '@/utils/places/addressTexts';

import { navigateToDispositionPage, navigateToStoreSearch, openCourierAddress } from '../routes';
import { getAdditionalAddress, placesWithFlat } from '../rules/address';
import { getChangeCTA } from '../rules/changeLinks';
import { getLocationName, getStoreName } from '../rules/placeTexts';
import { type Picks, type Situation, termsOf } from '../rules/schedule';
import { type OrderDraft, placesOf } from '../rules/scheduleParams';
import { selectHasFood, selectOrderContext } from '../selectors';
import { locationWarning, orderTypeWarning } from '../texts';
import { CartClearancePrompt } from './CartClearancePrompt';
import { DisplayWithChangeAction, Section, WarningRow } from './ScheduleRows';

/**
 * Passed to the field as maxLength, so it limits what can be typed, not a flat that is already
 * longer when it arrives.
 */
const LONGEST_FLAT = 40;

/**
 * In some countries an order of another type or place starts with an empty cart. The customer is asked
 * first; their yes travels on as `clearsCart`, and the food stays until the new order is made.
 */
function useLeaving() {
  // leave returns a press handler. If the option asks first and the cart has food, that handler
  // stores the navigation and the prompt appears; otherwise it navigates at once with no draft. An
  // empty cart is never asked about, whatever the option says.
  const hasFood = useSelector(selectHasFood);
  // Holds a function, and React calls a function given to a state setter as an updater. That is
  // why leave passes () => go: with go passed bare, React would run the navigation itself and
  // store its result.
  const [pendingCartAction, setPending] = useState<(draft: OrderDraft) => void>();
  return {
    leave: (asksFirst: boolean | undefined, go: (draft?: OrderDraft) => void) => () =>
      asksFirst && hasFood ? setPending(() => go) : go(),
    prompt: {
      isVisible: Boolean(pendingCartAction),
      // Dropping the stored action is all a refusal needs: the customer stays here and the cart is
      // untouched.
      onDismiss: () => setPending(undefined),
      // pendingCartAction is the value from this render, so it can still be called after the state
      // is cleared. Clearing it closes the prompt, which would otherwise still be open when the
      // customer comes back to this screen.
      onContinue: () => {
        setPending(undefined);
        pendingCartAction?.({ clearsCart: true });
      },
    },
  };
}

interface Props {
  situation: Situation;
  picks: Picks;
  /** What the field for flat and floor holds, where there is one. */
  flat?: string;
  /**
   * Gets the whole new text on each edit; the parent must hand it back as flat, or the field will
   * not show it.
   */
  onChangeFlat: (flat: string) => void;
}

/** The order type, the address and the store, each with the way to change it. */
export function PlaceSections({ situation, picks, flat, onChangeFlat }: Props) {
  const { params, orderType, tenant, isReorder } = situation;
  const { scheduledDelivery: options, quickReorder } = tenant.componentOptions.app;
  const dispatch = useDispatch();
  const current = useSelector(selectOrderContext);
  const { leave, prompt } = useLeaving();

  const links = getChangeCTA(situation);
  const { isUberDirect } = termsOf(situation);
  const isDelivery = orderType === 'delivery';
  const [place] = placesOf(params);
  // An undefined flat means there is no field, while an empty string means a field with nothing in
  // it, so test against undefined and not for truthiness. Without a field the flat is read out of
  // the formatted address; with one it comes from the place's additional address, and what is
  // being typed stays in the field.
  const [address, details] = getLocationName(place, {
    params,
    tenant,
    isUberDirect,
    flat: flat === undefined ? getFlatNo(place?.formatted_address) : getAdditionalAddress(place),
    hasFlatField: flat !== undefined,
  });
  const storeName = getStoreName(params.storeData, tenant.showStoreDisplayName);
  const currentName = getStoreName(current.store, tenant.showStoreDisplayName);
  // Says only that a type warning is possible; the row then also needs the two types to differ. A
  // reorder for delivery while pickup is in force warns, and one with no type in force does not.
  const warnsOfType =
    isReorder && quickReorder.showOrderTypeChangeWarningMessage && Boolean(current.disposition);
  // For a delivery the warning does not depend on the tenant's option. Both names must be known,
  // so a missing one is not taken for a change, and they are compared trimmed: "Centre " and
  // "Centre" give no warning.
  const warnsOfStore =
    isReorder &&
    (isDelivery || quickReorder.showRestaurantChangeWarningMessage) &&
    Boolean(storeName && currentName);

  // Once the customer has picked, the pick counts even if its time is undefined; until then the
  // time from the parameters stands.
  const pickedTime = picks.isTimePicked ? picks.time : params.pickedTime;
  const geolocationResult = placesWithFlat(params, tenant, flat);
  // Carries the picked time and the typed flat to the next screen. Navigating with the plain
  // situation would lose both, since they are not yet in its params.
  const leaving = { ...situation, params: { ...params, pickedTime, geolocationResult } };
  // Takes its arguments in two steps because leave supplies the draft later, either none or one
  // with clearsCart. The search starts from the address for a delivery and from the store's name
  // otherwise. Changing the store passes true for showsStores; changing the address passes
  // keepsAddress.
  const search = (showsStores: boolean) => (draft?: OrderDraft) =>
    navigateToStoreSearch(dispatch, leaving, isDelivery ? address : storeName, showsStores, draft);
  // Needs the tenant's option and an order that did not come from the delivery form; coming from
  // that form overrides the option.
  const keepsAddress =
    Boolean(options.prePopulationWhileDeliveryAddressChange) && !params.comesFromDeliveryForm;

  return (
    <>
      <Section title={translate('orderType')} testID="txt-localisationOrderType">
        <WarningRow
          text={
            warnsOfType &&
            current.disposition !== orderType &&
            orderTypeWarning(orderType, current.disposition)
          }
        />
        <DisplayWithChangeAction
          value={getDisplayDispositionType(orderType)}
          testID="txt-localisationDisposition"
          change={
            links.orderType && {
              what: translate('orderType'),
              testID: 'btn-orderTypeChange',
              onPress: leave(options.clearCartOnChangeDisposition, (draft) =>
                navigateToDispositionPage(dispatch, leaving, draft),
              ),
            }
          }
        />
      </Section>
      {isDelivery && (
        <Section title={translate('deliveryAddressText')}>
          <DisplayWithChangeAction
            value={address}
            details={details}
            testID="txt-deliveryAddress"
            change={
              links.address && {
                what: translate('deliveryAddressText'),
                testID: 'btn-addressChange',
                onPress: isUberDirect
                  ? openCourierAddress
                  : leave(options.clearCartOnChangeAddress, search(keepsAddress)),
              }
            }
          />
          {flat !== undefined && (
            <TextInputWithRightImageComponent
              placeHolderText={translate('aditionalAddress')}
              value={flat}
              onChangeText={onChangeFlat}
              maxLength={LONGEST_FLAT}
              autoComplete="address-line2"
              showMandatory={false}
              testID="txt-additionalAddressFloor"
            />
          )}
        </Section>
      )}
      {isReorder && quickReorder.whenOptionRequired && (
        <Section title={translate('when')}>
          <DisplayWithChangeAction value={translate('todayASAP')} testID="txt-reorderWhen" />
        </Section>
      )}
      {(!isDelivery || options.showVynStoreNameForDelivery) && (
        <Section title={translate('YourVynLocation')} testID="txt-yourVynLocation">
          <WarningRow
            text={
              warnsOfStore && currentName.trim() !== storeName.trim() && locationWarning(storeName)
            }
          />
          <DisplayWithChangeAction
            value={storeName}
            testID="txt-restaurantName"
            change={
              links.store && {
                what: translate('YourVynLocation'),
                testID: 'btn-restaurantChange',
                onPress: leave(options.clearCartOnChangeStore, search(true)),
              }
            }
          />
        </Section>
      )}
      <CartClearancePrompt {...prompt} />
    </>
  );
}
