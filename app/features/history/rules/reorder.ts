import type { TenantRecord } from '@/config/tenants';
import type { Verdict } from '@/features/afterOrder';
import { getErrorMessageForCartLanding, isChosen } from '@/features/basket';
import { exclusionItemData, filterByAvailability, lackOf, type MenuMoment } from '@/features/menu';
import { createUtensilsLineItem, nameOfLine } from '@/features/orders';
import type {
  AddedLine,
  BasketLine,
  BasketModifierGroup,
  BasketValidation,
} from '@/records/basket';
import type { FlatItem, FlatModifier } from '@/records/menu';
import type { KeyValue } from '@/records/shared';
import { runOutAt } from '@/utils/ordering/runOut';

import type { ReorderMenu } from '../slice';
import { isFood } from './lines';

/** What past lines are checked against: a store's menu, the order's time and the country's rules. */
export interface Shelf {
  menu: ReorderMenu;
  moment: MenuMoment;
  tenant: TenantRecord;
}

const priceBeforeTax = (properties: KeyValue[] = []) =>
  parseInt(String(properties.find(({ key }) => key === 'pricewithouttax')?.value), 10);

const chosenIds = (groups: BasketModifierGroup[] = []): string[] =>
  groups
    .flatMap(({ modifiers }) => modifiers)
    .filter(isChosen)
    .flatMap(({ id, modGrps }) => [id, ...chosenIds(modGrps)]);

type Priced = Pick<FlatItem, 'availability' | 'additionalProperties'>;

/** Of a dish or an option alone, as the country shows prices. */
function priceToday(node: Priced, { moment, tenant }: Shelf): number {
  if (tenant.displayPriceWithoutTax) return priceBeforeTax(node.additionalProperties);
  const hours = filterByAvailability(node, moment);
  return Number(hours?.promoPrice || hours?.price);
}

/** How much dearer the chosen options have become. Options without a price, then or now, do not count. */
function riseOfChoices(
  groups: BasketModifierGroup[] = [],
  options: FlatModifier[],
  shelf: Shelf,
): number {
  const rises = groups.flatMap((group) =>
    group.modifiers
      .filter(isChosen)
      .map(({ id, quantity = 1, unitPrice, customProperties, modGrps }) => {
        const option = options.find((one) => one.id === id && one.parentID === group.id);
        const past = shelf.tenant.displayPriceWithoutTax
          ? priceBeforeTax(customProperties)
          : Number(unitPrice);
        const rise = (option && priceToday(option, shelf) - past) || 0;
        return (rise + riseOfChoices(modGrps, options, shelf)) * quantity;
      }),
  );
  return rises.reduce((sum, rise) => sum + rise, 0);
}

const isUtensil = (line: BasketLine) => createUtensilsLineItem([line])[0] !== line;

/** The one verdict on a past line, for its row, the counts and the basket alike. */
export function checkProductPriceAndAvail(line: BasketLine, shelf: Shelf): Verdict {
  const { menu, moment, tenant } = shelf;
  const { item } = line;
  if (!isFood(item, tenant)) return 'true';
  const entry = menu.flatResponse.itemMapById?.[item.id];
  const { categoryMapById: categories } = menu.flatResponse;
  const runOut = runOutAt(menu.exclusionsResponse, moment.epoch);
  const lack = lackOf(entry, { runOut, moment, categories });
  // Utensils are always in a hidden category, and the order can be repeated without them.
  if (isUtensil(line)) return lack ? 'hidden' : 'true';

  const category = categories?.[item.categoryId ?? ''];
  const isHidden = entry?.isHidden || (category?.isHidden && category.name !== tenant.addLumen);
  const chosen = chosenIds(item.modGrps);
  const lacksChoice = chosen.some((id) => exclusionItemData(runOut, id));
  if (!entry || lack || isHidden || lacksChoice) return 'false';

  // The line's price holds its choices; the menu's is that of the dish alone.
  const pastChoices = tenant.displayPriceWithoutTax
    ? Number(item.unitPrice) - priceBeforeTax(item.customProperties)
    : line.unitPrice - Number(item.basePrice);
  const options = menu.flatResponse.modifiers?.filter(({ path }) => path.startsWith(entry.path));
  const price =
    priceToday(entry, shelf) + pastChoices + riseOfChoices(item.modGrps, options ?? [], shelf);
  return Number.isNaN(price) ? 'true' : price;
}

const onlyAdded = (groups?: BasketModifierGroup[]) =>
  groups?.map((group) => ({
    ...group,
    modifiers: group.modifiers.filter(isChosen),
  }));

function getItemWithCustomisation({ item, quantity }: BasketLine, tenant: TenantRecord): AddedLine {
  const { modifierFilterForIsAdded } = tenant.componentOptions.app.quickReorder;
  return {
    ...item,
    quantity: quantity || item.quantity || 1,
    isProductPromo: false,
    modGrps: modifierFilterForIsAdded ? onlyAdded(item.modGrps) : item.modGrps,
  };
}

/** What of a past order goes into the new basket, what does not, and how many lines have changed. */
export function judgeLines(lines: BasketLine[], shelf: Shelf) {
  const { tenant } = shelf;
  const judged = lines.map((line) => ({ line, verdict: checkProductPriceAndAvail(line, shelf) }));
  const isTaken = ({ verdict }: { verdict: Verdict }) =>
    verdict !== 'false' && verdict !== 'hidden';
  const taken = judged.filter(isTaken);
  const hasFood = taken.some(({ line }) => isFood(line.item, tenant) && !isUtensil(line));
  // In other countries the reorder leads to the cart, which asks for the donation again.
  const repeatsDonation = tenant.componentOptions.app.quickReorder.createBasketOnLoad;
  const shown = (line: BasketLine) => (tenant.displayPriceWithoutTax ? line.item : line).unitPrice;
  return {
    unAvailableItem: judged.filter(({ verdict }) => verdict === 'false').length,
    missing: createUtensilsLineItem(
      judged.filter((one) => !isTaken(one)).map(({ line }) => line),
    ).map(nameOfLine),
    costChangeItem: taken.filter(
      ({ line, verdict }) => typeof verdict === 'number' && verdict !== shown(line),
    ).length,
    cartItems: taken
      .filter(({ line }) => hasFood && (repeatsDonation || line.item.name !== tenant.addLumen))
      .map(({ line }) => getItemWithCustomisation(line, tenant)),
  };
}

/** Why a basket is not valid: the words of its last failing part, else those about the whole. */
export const getErrorMsgData = (result: BasketValidation): string =>
  getErrorMessageForCartLanding(result, result.overAll.message);
