import type { TenantRecord } from '@/config/tenants';
import { createUtensilsLineItem } from '@/features/orders';
import type { OrderedItem } from '@/records/order';

/** Neither the donation nor the bag. */
export const isFood = (
  { name }: { name?: string },
  { addLumen, carryBag }: Pick<TenantRecord, 'addLumen' | 'carryBag'>,
): boolean => !name || (name !== addLumen && name !== carryBag);

/** The lines of a card: the food, and then all utensils as one line without id and price. */
export function linesOfCard(items: OrderedItem[] = [], tenant: TenantRecord): OrderedItem[] {
  const food = items.filter((item) => isFood(item, tenant));
  const asLines = food.map(({ id, name, dname, quantity, price, availability }, place) => ({
    id: String(place),
    quantity,
    unitPrice: price || availability?.[0]?.price || 0,
    item: { id, name, dname },
  }));
  return createUtensilsLineItem(asLines).map(
    ({ id, quantity, item: { name, dname } }) =>
      food[Number(id)] ?? { id: '', name, dname, quantity },
  );
}

const firstChoices = ({ modGroups = [] }: OrderedItem) =>
  modGroups.flatMap(({ modifiers }) => modifiers.slice(0, 1));

/** Minor units; nothing for a line that has no price. */
export function linePrice(item: OrderedItem, isBeforeTax: boolean): number | undefined {
  if (!isBeforeTax) return item.amount;
  const own = parseInt(item.customProperties?.pricewithouttax ?? '', 10);
  if (Number.isNaN(own)) return undefined;
  return firstChoices(item).reduce(
    (sum, { customProperties }) => sum + (Number(customProperties?.pricewithouttax) || 0),
    own,
  );
}

export const lineDescription = (item: OrderedItem): string =>
  firstChoices(item)
    .flatMap(({ name }) => (name ? `${item.quantity}x ${name}` : []))
    .join(', ');
