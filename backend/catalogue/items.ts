/*
 * Turns a dish into menu items, one for each of its sizes, with texts, energy, prices, hours and
 * the choices a customer can make. itemsOf leads: it prepares what the sizes share, then scales
 * energy and price for each id. Choices are built by groupOf and modifierOf, which call each other
 * down through nested groups. Nothing is stored here; results follow from the dish, its section
 * and the kitchen, whose changes can raise prices or shorten hours.
 */
import type { Availability, MenuItem, MenuModifier, ModifierGroup } from '@/records/menu';

import { texts, type Texts } from '../cms/authoring';
import { tenantRecord } from '../shared/tenants';
import { allergenRows, descriptionOf, energyIn, isVegetarian, nutrientRows } from './content';
import { dishOfItem, itemIdsOf } from './dishes';
import { named, type Dish, type Section } from './dishes/dish';
import { groups, recipeOf, type Group, type Option } from './dishes/groups';
import { allDay, hours, hoursOf } from './hours';
import { pictureOf, written, type Kitchen } from './kitchen';
import { priceIn, roundPriceIn, showsPricesBeforeTax, storeFactor, withTax } from './prices';

const BADGES = ['exclusive', 'newitem', 'topseller'];

/**
 * The order matters: itemsOf pairs the ids of a dish with these entries by position, so a dish
 * can't have more sizes than this list. The factor scales both energy and price: 2900 kJ becomes
 * 3625 in Large and 4350 in Extra Large.
 */
const sizes = [
  { name: named('Regular|moyen|M|ปกติ'), factor: 1 },
  { name: named('Large|grand|L|ใหญ่'), factor: 1.25 },
  { name: named('Extra Large|très grand|LL|ใหญ่พิเศษ'), factor: 1.5 },
];

/** Properties travel as texts; those without a value are left out. */
const properties = (record: Record<string, string | number | undefined>) =>
  Object.entries(record).flatMap(([key, value]) =>
    value === undefined ? [] : [{ key, value: String(value) }],
  );

/**
 * Returning undefined makes properties leave the entry out, so its presence tells readers that the
 * country shows prices before tax.
 */
const beforeTax = ({ tenantCode }: Kitchen, amount: number) =>
  showsPricesBeforeTax(tenantCode) ? amount : undefined;

/** An option that is also a dish of the menu has the dish's energy. Anything else is an extra. */
function kilojoulesOf({ dish = '', size, cents }: Option) {
  // Sizes are matched by their English name; an option with no size, or an unknown one, counts as
  // Regular. An extra of 50 cents has 120 + 50 * 2 = 220 kJ.
  const factor = sizes.find(({ name }) => name.values.en === size)?.factor ?? 1;
  return (dishOfItem(dish)?.kilojoules ?? 120 + cents * 2) * factor;
}

/** @param ending of the ids, for a size that has its own */
function modifierOf(kitchen: Kitchen, option: Option, ending: string): MenuModifier {
  // Rounded once, before tax, so that the price and pricewithouttax start from the same amount. No
  // store or size factor applies to options.
  const amount = roundPriceIn(kitchen.tenantCode, option.cents);
  const { imageName, image } = pictureOf(kitchen, option.picture);
  return {
    id: option.id + ending,
    name: named(option.names).values.en,
    dname: written(kitchen, option.names),
    availability: [{ ...allDay, price: withTax(kitchen.tenantCode, amount) }],
    isDefault: option.isDefault ?? false,
    defaultQuantity: 1,
    isHidden: option.isHidden ?? false,
    size: option.size,
    imageName,
    content: { image, caloricValue: energyIn(kitchen, kilojoulesOf(option)) },
    additionalProperties: properties({
      defaultreason: option.isRecipe ? 'RECIPE' : undefined,
      pricewithouttax: beforeTax(kitchen, amount),
    }),
    modgrps: (option.groups ?? []).map((group) => groupOf(kitchen, group, ending)),
  };
}

/**
 * The ending is handed down so that nested groups and options get it too. The recursion stops at
 * options without groups, so a group must not contain itself, even indirectly.
 */
const groupOf = (kitchen: Kitchen, group: Group, ending: string): ModifierGroup => ({
  id: group.id + ending,
  name: named(group.names).values.en,
  dname: written(kitchen, group.names),
  min: group.min,
  max: group.max,
  additionalProperties: properties(group.limits ?? {}),
  modifiers: group.options.map((option) => modifierOf(kitchen, option, ending)),
});

/** The charity item and the bag are called what the country's record calls them. */
export function nameOf({ tenantCode }: Kitchen, dish: Dish): Texts {
  const { addLumen, carryBag } = tenantRecord(tenantCode);
  const own = { 'add-lumen': addLumen, 'carry-bag': carryBag }[dish.id];
  return own ? texts(own) : dish.name;
}

/**
 * The && keeps a missing translation missing instead of writing "undefined, grand" into the name.
 */
const inSize = ({ values: name }: Texts, { values: size }: Texts) =>
  texts(
    `${name.en}, ${size.en}`,
    name.fr && `${name.fr}, ${size.fr}`,
    name.ja && `${name.ja} ${size.ja}`,
    name.th && `${name.th} ${size.th}`,
  );

function pricesOf(kitchen: Kitchen, dish: Dish, section: Section, factor: number) {
  const { tenantCode, changes, catalogName } = kitchen;
  // Extras skip the factors for size, dearer items and store, so a bag of 25 cents starts from 25
  // everywhere.
  const amountOf = (cents: number) =>
    section.id === 'extras'
      ? roundPriceIn(tenantCode, cents)
      : priceIn(tenantCode, cents * factor * storeFactor(catalogName));
  const priceOf = (cents: number) =>
    dish.id === 'add-lumen' ? amountOf(cents) : withTax(tenantCode, amountOf(cents));
  // Without a promotion, 0 goes in as promoPrice. shelfOf reads promoPrice || price, so a zero
  // there means the normal price.
  const prices = { price: priceOf(dish.cents), promoPrice: priceOf(dish.promo ?? 0) };

  // The dish's own part of the day wins; isSoldAllDay only cancels the one it would take from its
  // section.
  const dayPart = dish.dayPart ?? (dish.isSoldAllDay ? undefined : section.dayPart);
  // A dish with an evening price ignores these windows unless the country shows prices before tax:
  // it gets two entries that meet at 17:00, the second without a promotion.
  const windows = dayPart ? hoursOf(dayPart, tenantCode, changes?.earlyEnd) : [allDay];
  // The price before tax is a single property, so it can't change with the time of day.
  const availability: Availability[] =
    dish.evening && !showsPricesBeforeTax(tenantCode)
      ? [
          { ...hours('0000', '1700'), ...prices },
          { ...hours('1700', '2359'), price: priceOf(dish.evening) },
        ]
      : windows.map((window) => ({ ...window, ...prices }));
  return {
    availability,
    baseprice: dish.was && amountOf(dish.was),
    pricewithouttax: beforeTax(kitchen, amountOf(dish.promo ?? dish.cents)),
  };
}

/**
 * Badges outside BADGES share the key customlabelfield, and the last one wins, so a dish can show
 * only one label of its own.
 */
const badgesOf = ({ badges = [] }: Dish) =>
  Object.fromEntries(
    badges.map((badge) => (BADGES.includes(badge) ? [badge, 'True'] : ['customlabelfield', badge])),
  );

/** A dish in each of its sizes; the first stands for it in cards. */
export function itemsOf(kitchen: Kitchen, dish: Dish, section: Section): MenuItem[] {
  const description = written(kitchen, descriptionOf(dish));
  const { imageName, image } = pictureOf(kitchen, dish.picture);
  const { serves = 1, hides = [] } = dish;
  // "recipe" is not a shared group: it is made from the ingredients of this dish.
  const modgrpsOf = (ending: string) =>
    (dish.groups ?? []).map((name) =>
      groupOf(kitchen, name === 'recipe' ? recipeOf(dish.ingredients) : groups[name], ending),
    );

  return itemIdsOf(dish).map((id, index) => {
    const size = sizes[index];
    // Only dishes without sizes get the names from the country's record.
    const name = dish.sizes ? inSize(dish.name, size.name) : nameOf(kitchen, dish);
    const kilojoules = dish.kilojoules * size.factor;
    const energy = energyIn(kitchen, kilojoules);
    // Dearer items are listed by item id, so one size can rise alone. A Large at 895 cents gets
    // 1.25 * 1.2 = 1.5, which is 1342.5 before the store's factor and rounding.
    const factor = size.factor * (kitchen.changes?.dearer.has(id) ? 1.2 : 1);
    // The first size keeps the plain ids of groups and options; the second adds "-2" and the third
    // "-3".
    const modgrps = modgrpsOf(dish.hasOwnIds && index > 0 ? `-${index + 1}` : '');
    const { availability, ...priceProperties } = pricesOf(kitchen, dish, section, factor);
    return {
      id,
      // The chain's own number. Cards ask for a page by it; baskets know only the id.
      mdmId: `mdm-${id}`,
      url: id.toLowerCase(),
      name: name.values.en,
      dname: written(kitchen, name),
      shortDescription: description,
      longDescription: description,
      categoryId: section.id,
      isHidden: dish.isHidden ?? false,
      isTimeSpecific: dish.dayPart !== undefined,
      availability,
      imageName,
      customizable: modgrps.length > 0,
      additionalProperties: properties({
        veg: isVegetarian(dish) ? 'True' : 'False',
        calorie: Math.round(kilojoules / 4.184),
        servings: serves,
        ...priceProperties,
        ...badgesOf(dish),
      }),
      content: {
        image,
        caloricValue: energy,
        serves,
        longDescription: description[0].value,
        discountDescription: dish.discount && written(kitchen, dish.discount)[0].value,
        tags: dish.tags ?? [],
        nutritionalInformation: nutrientRows(kitchen, kilojoules),
        allergenInformation: allergenRows(kitchen, dish),
        hideNutritionInformation: hides.includes('nutrition'),
        hideAllergenInformation: hides.includes('allergens'),
      },
      modgrps,
    };
  });
}
