/*
 * Gathers the props, tenant options and store state of one product card into a single object that
 * its parts draw from. The rules in `cardLines` turn facts and setting into lines and controls,
 * while the add handlers pass the press on to the parent's callback.
 */
import { useSelector } from 'react-redux';

import { dispositionTypeEvent } from '@/config/appConstants';
import { selectDisposition, selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { selectIsStoreClosed, selectQuantity } from '../quickAdd/order';
import { shownPriceOf } from '../rules/prices';
import type { PropsForShowCard } from './cardProps';
import { cardControls, cardLines, type CardSetting } from './rules/cardLines';

/** Everything that the parts of a card draw and call. It changes only with what this card shows. */
export function useCard(given: PropsForShowCard) {
  const { item: product, isFromPlp = false, isNotAvailable = false, nextAvailableTime } = given;
  // The card stands for the product's first item, and at least one has to exist because its id is
  // read during render.
  const [item] = product.items;
  const tenant = useTenant();
  const isEvent = useSelector(selectDisposition) === dispositionTypeEvent;
  const localized = useSelector(selectIsLocalized);
  const isStoreClosed = useSelector(selectIsStoreClosed);
  // Selects just this item's count, so a change to another dish's count does not redraw the card.
  const lineItemQuantity = useSelector((state: RootState) => selectQuantity(state, item.id));

  // Missing tenant options or flags become empty objects, which the rules read as a classic card
  // outside events.
  const setting: CardSetting = {
    plp: tenant.componentOptions?.app?.plp ?? {},
    PlpProductCard: tenant.componentOptions?.PlpProductCard ?? {},
    flags: given.plpUIFlagsReducerData ?? {},
    isEvent,
    localized,
    isFromPlp,
  };
  // The caller's content wins, then the product's, then the item's; they are not merged.
  const content = given.content ?? product.content ?? item.content;
  const facts = { item, content, isNotAvailable, nextAvailableTime };
  const { id, customizable = false, availability } = item;
  const { sectionName, itemCategory, imageURIValue, noImage } = given;
  const shownPrice = shownPriceOf(item);
  // Both handlers send the same request apart from `isPlus`, which tells the parent which control
  // was pressed.
  const addBy = (isPlus: boolean) => () =>
    given.isStoreClosedThenShowModel?.({
      id,
      customizable,
      availability,
      shownPrice,
      sectionName,
      itemCategory,
      imageURIValue,
      noImage,
      isPlus,
    });

  return {
    given,
    item,
    content,
    tenant,
    setting,
    nameVar: product.dname?.[0]?.value ?? product.name ?? '',
    shortDescriptionVar: product.shortDescription?.[0]?.value ?? '',
    lines: cardLines(facts, setting),
    controls: cardControls(facts, setting),
    lineItemQuantity,
    isStoreClosed,
    shownPrice,
    add: addBy(false),
    addByPlus: addBy(true),
  };
}

/**
 * Derived from the hook's result, so a field added there reaches every part without a second
 * declaration.
 */
export type Card = ReturnType<typeof useCard>;
