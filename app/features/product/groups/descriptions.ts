/*
 * Builds the line of text under a group's name from its options, its findings and the store's
 * exclusions. What is wrong comes first, then what was taken off, then what is chosen with its
 * price, all joined by commas. The functions keep no state, and wantedIn is shared with the
 * sections of the options screen so that both word a wrong count alike.
 */
import {
  MINUSWITHBRACES,
  SELECTION_REQUIRED,
  SELECTION_REQUIRED_L3,
  UNAVAILABLE_L2,
  UNAVAILABLE_L3,
} from '@/config/appConstants';
import { exclusionItemData } from '@/features/menu';
import { translate } from '@/utils/language/translation';

import { hasTooMany, shouldShowRemovedItem } from '../rules/exclusions';
import type { Finding } from '../rules/findings';
import { type Currency, priceOfGroup, writeMoney } from '../rules/prices';
import type { Exclusions } from '../rules/records';
import type { Group, Option } from '../rules/selection';

/** What a group asks for that has too few choices or too many. */
export const wantedIn = (group: Group): string =>
  hasTooMany(group) ? `${translate('max')} ${group.max}` : translate('selectionRequired');

/**
 * There is no default case, so a new type of finding needs its own case here or its message would
 * be undefined.
 */
function messageOf({ type, name }: Finding, group: Group): string {
  switch (type) {
    case UNAVAILABLE_L3:
      return `${name} (${translate('ingredientUnavailable')})`;
    case UNAVAILABLE_L2:
      return `${name} (${translate('unavailable')})`;
    case SELECTION_REQUIRED_L3:
      return `${name} (${translate('selectionRequired')})`;
    case SELECTION_REQUIRED:
      return wantedIn(group);
  }
}

/** Where something has run out, the message says only that, and not that a choice is missing. */
function getExcludedItemDesc(findings: Finding[], group: Group): string[] {
  // Only UNAVAILABLE_L2 counts as run out. An UNAVAILABLE_L3 finding can still stand beside the
  // message that a choice is missing.
  const hasRunOut = findings.some(({ type }) => type === UNAVAILABLE_L2);
  return findings
    .filter(({ type }) => !hasRunOut || type !== SELECTION_REQUIRED)
    .map((finding) => messageOf(finding, group));
}

/**
 * Names each nested group that costs something. The text starts with a space because it is put
 * straight after the option's own name and price.
 */
const getModGrpsPriceDesc = ({ modgrps }: Option, currency: Currency): string[] =>
  modgrps
    .filter((group) => priceOfGroup(group) > 0)
    .map((group) => {
      const price = writeMoney(priceOfGroup(group), currency);
      return ` (+ ${price} ${translate('in')} ${group.name})`;
    });

/**
 * With quantity 2 and a unitPrice of 50 the text starts with "2x " and the price written is that
 * of 100. A single free option gives just its name.
 */
function getDescriptionFromData(option: Option, currency: Currency): string {
  const { name, quantity, unitPrice } = option;
  const count = quantity > 1 ? `${quantity}x ` : '';
  const price = unitPrice > 0 ? ` (+ ${writeMoney(unitPrice * quantity, currency)})` : '';
  return `${count}${name}${price}${getModGrpsPriceDesc(option, currency).join(',')}`;
}

const getRemovedItemFullDesc = (options: Option[]): string[] =>
  options
    .filter(({ quantity }) => quantity === 0)
    .map(({ name }) => `${translate('no')} ${name} ${MINUSWITHBRACES}`);

/** The line under a group's name: what is wrong, what was taken off, what is chosen. */
export function getProductFullDescription(
  group: Group,
  findings: Finding[],
  exclusions: Exclusions,
  currency: Currency,
): string {
  // Hidden options and those the store has excluded appear neither as taken off nor as chosen.
  const onSale = group.modifiers.filter(
    ({ id, isHidden }) => !isHidden && !exclusionItemData(exclusions, id),
  );
  // An option that has a finding is already named in its message, so it is not listed again.
  const chosen = onSale.filter(
    ({ id, quantity }) => quantity > 0 && !findings.some((finding) => finding.id === id),
  );
  // The set drops equal pieces, such as the same message from two findings. With no pieces the
  // result is an empty string, and the accordion then leaves the line out.
  const pieces = new Set([
    ...getExcludedItemDesc(findings, group),
    ...(shouldShowRemovedItem(group) ? getRemovedItemFullDesc(onSale) : []),
    ...chosen.map((option) => getDescriptionFromData(option, currency)),
  ]);
  return [...pieces].filter(Boolean).join(', ');
}
