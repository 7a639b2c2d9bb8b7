/*
 * Turns what a customer asked for into a priced unit with its options, and keeps such units as
 * basket lines. unitOf finds the item on the shelf, has choose walk its option groups, and returns
 * the unit together with a refusal if there is one. newLine throws that refusal, while misfitsOf
 * gathers it for lines already held. A line keeps the original request beside its unit, so the
 * unit can be worked out again for another store, time or language.
 */
import { randomUUID } from 'node:crypto';

import type { BasketModifier, BasketModifierGroup, LineRequest } from '@/records/basket';
import type { ModifierGroup } from '@/records/menu';

import type { Offered, Shelf } from '../catalogue/lookup';
import { Refusal } from '../shared/errors';
import { tenantRecord } from '../shared/tenants';
import type { KeptBasket, KeptLine } from './kept';

/**
 * Nested groups can arrive under either spelling. choose reads modgrps first and turns to modGrps
 * only where the first is absent.
 */
interface SentGroup {
  id: string;
  modifiers?: {
    id: string;
    quantity?: number;
    isAdded?: boolean;
    modgrps?: SentGroup[];
    modGrps?: SentGroup[];
  }[];
}

interface Choices {
  modGrps: BasketModifierGroup[];
  price: number;
  net: number;
  /** The first reason why the store can't make this. */
  refusal?: Refusal;
}

const wrongChoice = (message: string) => new Refusal(400, 'BSIVE0004', message);
const soldOut = (name = '', details = {}) =>
  new Refusal(409, 'BSIVE0003', `${name} is sold out`, details);

/**
 * Walks depth first through the groups and those nested in their options, so a group can be
 * recognised however deep it belongs.
 */
const idsWithin = (groups: ModifierGroup[] = []): string[] =>
  groups.flatMap(({ id, modifiers }) => [
    id,
    ...modifiers.flatMap(({ modgrps }) => idsWithin(modgrps)),
  ]);

const noChoices: Choices = { modGrps: [], price: 0, net: 0 };

/** A group that was not sent keeps its defaults. In a sent group, missing defaults are left out. */
function choose(groups: ModifierGroup[], sent: readonly SentGroup[], shelf: Shelf): Choices {
  // The new array matters: the spread alone would share the one in noChoices, and groups pushed
  // here would then turn up in later results.
  const choices: Choices = { ...noChoices, modGrps: [] };
  // Ids are accepted at any depth because the groups of an option may be sent beside the outer
  // ones. A group that belongs to an option nobody chose passes this check and has no effect.
  const unknown = sent.find(({ id }) => !idsWithin(groups).includes(id));
  if (unknown) choices.refusal = wrongChoice(`There is no group ${unknown.id}`);

  for (const [place, group] of groups.entries()) {
    const defaults = group.modifiers.filter(({ isDefault }) => isDefault);
    // Of several groups with one id, each is that of its place among them.
    const isSame = ({ id }: { id: string }) => id === group.id;
    // With groups A, B, A and two sent entries for A, the last group has one A before it and so
    // takes the second entry. Were only one sent, it would find undefined and keep its defaults.
    const given = sent.filter(isSame)[groups.slice(0, place).filter(isSame).length]?.modifiers;
    // An empty list is not undefined, so it removes the defaults instead of restoring them. A
    // default quantity of 0 or none counts as 1.
    const wanted: NonNullable<SentGroup['modifiers']> =
      given ?? defaults.map(({ id, defaultQuantity }) => ({ id, quantity: defaultQuantity || 1 }));
    const modifiers: BasketModifier[] = [];

    for (const { id, quantity = 1, isAdded, modgrps, modGrps } of wanted) {
      // An option sent this way counts as not chosen. If it is a default, the loop further down
      // lists it as left out.
      if (quantity <= 0 || isAdded === false) continue;
      const option = group.modifiers.find((known) => known.id === id);
      if (!option) {
        choices.refusal ??= wrongChoice(`${group.name} has no option ${id}`);
        continue;
      }
      const { price, priceWithoutTax, isSoldOut } = shelf.option(option);
      // The groups of an option are sent inside it, or beside the other groups.
      const beside = sent.filter((other) => idsWithin(option.modgrps).includes(other.id));
      // Groups sent inside the option come first, so they win over one with the same id sent
      // beside it.
      const inner = choose(option.modgrps ?? [], [...(modgrps ?? modGrps ?? []), ...beside], shelf);
      // The first refusal stays, and an option's own shortage goes before trouble inside it. The
      // walk continues, so the caller gets a full price even for a refused choice.
      choices.refusal ??= isSoldOut ? soldOut(option.name, { optionId: id }) : inner.refusal;
      // What is chosen inside an option is multiplied with it: an option of 50 holding extras of
      // 20, taken twice, adds 140.
      choices.price += (price + inner.price) * quantity;
      choices.net += (priceWithoutTax + inner.net) * quantity;
      modifiers.push({
        id,
        name: option.name,
        dname: option.dname,
        quantity,
        unitPrice: priceWithoutTax,
        isAdded: true,
        custom: !option.isDefault || quantity !== (option.defaultQuantity || 1),
        customProperties: option.additionalProperties,
        modGrps: inner.modGrps,
      });
    }

    const count = modifiers.reduce((sum, { quantity = 0 }) => sum + quantity, 0);
    // Quantities are counted, not different options, so two of one option fill two places. A max
    // of 0 sets no upper limit.
    if (count < group.min || (group.max > 0 && count > group.max)) {
      choices.refusal ??= wrongChoice(`${group.name} takes ${group.min} to ${group.max} options`);
    }
    // Left-out defaults stay in the list at quantity 0 and price 0, which lets isCustom and
    // makeUpOf tell this dish from an unchanged one.
    for (const { id, name, dname, additionalProperties: customProperties } of defaults) {
      if (modifiers.some((chosen) => chosen.id === id)) continue;
      modifiers.push({
        id,
        name,
        dname,
        quantity: 0,
        unitPrice: 0,
        isAdded: false,
        custom: true,
        customProperties,
      });
    }
    choices.modGrps.push({ id: group.id, name: group.name, modifiers });
  }
  return choices;
}

/** The kind of a utensil, also for an item that stands for going without it. */
export const utensilOf = (name = '') => /napkin|ketchup|fork/.exec(name.toLowerCase())?.[0];

/**
 * One changed quantity, added option or dropped default at any depth is enough.
 */
const isCustom = (groups: BasketModifierGroup[] = []): boolean =>
  groups.some(({ modifiers }) =>
    modifiers.some(({ custom, isAdded, modGrps }) => custom || !isAdded || isCustom(modGrps)),
  );

/** Sizes are only called "Large", so in a basket the dish's name comes first. */
const namesOf = ({ item, product }: Offered) =>
  item.dname?.map(({ lang, value }) => {
    // An item "Large" of a dish "Cola" with several sizes becomes "Cola (Large)". A value that
    // already holds the dish's name stays as it is.
    const dish = product.dname?.find((name) => name.lang === lang)?.value;
    const isSize = product.items.length > 1 && dish && !value.includes(dish);
    return { lang, value: isSize ? `${dish} (${value})` : value };
  });

/** One unit of what was asked for, as the store sells it now; nothing where it does not. */
export function unitOf(kept: KeptBasket, asked: LineRequest, shelf: Shelf) {
  const itemId = asked.Id;
  const offered = shelf.find(itemId);
  if (!offered) return { refusal: new Refusal(409, 'BSIVE0001', `The menu has no item ${itemId}`) };

  const { item, product, category, state } = offered;
  const groups = item.modgrps ?? [];
  const choices = choose(groups, (asked.modGrps ?? []) as SentGroup[], shelf);
  // The price of a dish holds its defaults, unless the country charges them.
  const { pdp } = tenantRecord(kept.tenantCode).componentOptions;
  // Choosing with nothing sent gives the worth of the defaults. A dish of 1000 with defaults worth
  // 100 and choices worth 150 costs 1050, or 1150 where defaults are charged.
  const included = pdp.enableDefaultModifierCalculation ? noChoices : choose(groups, [], shelf);
  const net = offered.priceWithoutTax + choices.net - included.net;
  const utensilType = offered.price === 0 ? utensilOf(item.name) : undefined;
  const unit: KeptLine['unit'] = {
    unitPrice: offered.price + choices.price - included.price,
    net,
    item: {
      id: item.id,
      name: item.name ?? '',
      displayName: item.name,
      dname: namesOf(offered),
      shortDescription: product.shortDescription,
      imageName: item.imageName ?? product.imageName,
      unitPrice: net,
      basePrice: offered.price,
      modGrps: choices.modGrps,
      customizable: Boolean(item.modgrps?.length),
      custom: isCustom(choices.modGrps),
      customProperties: item.additionalProperties,
      categoryId: category.id,
      categoryName: category.name,
      isHidden: item.isHidden,
      isRestrictedAddon: item.isRestrictedAddon ?? asked.isRestrictedAddon,
      parentId: asked.parentId || undefined,
      recommendationType: asked.recommendationType || undefined,
      isProductPromo: asked.isProductPromo,
      couponCode: asked.couponCode || undefined,
      isPaperBag: kept.tenantCode === 'ca' && item.name === tenantRecord('ca').carryBag,
      ...(utensilType && { utensilType, utensilPosId: item.id, isUtensilsAvailable: true }),
    },
  };
  const refusals = {
    available: choices.refusal,
    soldOut: soldOut(item.name),
    outOfHours: new Refusal(409, 'BSIVE0002', `${item.name} is not served at this time`),
  };
  // For an available item this is the refusal of its choices, undefined if they fit. The other
  // states hide it. The unit goes back either way, so a line that can't be made can still be
  // priced.
  return { unit, refusal: refusals[state] };
}

/** Throws if the store can't make it. */
export function newLine(kept: KeptBasket, asked: LineRequest, shelf: Shelf): KeptLine {
  const { unit, refusal } = unitOf(kept, asked, shelf);
  // unitOf gives no unit only together with a refusal, so what is thrown here is a Refusal.
  if (refusal || !unit) throw refusal;
  return { id: randomUUID(), itemId: unit.item.id, quantity: asked.quantity, asked, unit };
}

/**
 * The replacer sees keys at all depths, so translated names don't keep equal lines apart. Option
 * prices do count. The recommendation type counts only for a restricted add-on.
 */
const makeUpOf = ({ unit: { item } }: KeptLine) =>
  JSON.stringify(
    [item.id, item.parentId, item.isRestrictedAddon && item.recommendationType, item.modGrps],
    (key, value) => (key === 'dname' ? undefined : value),
  );

/** Equal lines merge. */
export function addLine(kept: KeptBasket, line: KeptLine): void {
  // The held line keeps its id, request and unit, and only its quantity grows.
  const equal = kept.lines.find((held) => makeUpOf(held) === makeUpOf(line));
  if (equal) equal.quantity += line.quantity;
  else kept.lines.push(line);
}

/** The lines that the basket's store cannot make at the basket's time, each with its reason. */
export const misfitsOf = (kept: KeptBasket, shelf: Shelf) =>
  kept.lines.flatMap((line) => {
    const { refusal } = unitOf(kept, line.asked, shelf);
    return refusal ? [{ line, refusal }] : [];
  });
