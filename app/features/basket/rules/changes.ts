import type {
  AddedLine,
  Basket,
  BasketLine,
  BasketModifierGroup,
  LineRequest,
  RequestedDateTime,
} from '@/records/basket';
import type { DeliveryAddress } from '@/records/place';
import { houseLine } from '@/utils/places/sameAddress';

import { getPayload } from './linePayload';
import { isSameDoor } from './wording';

/* Whether a basket that was read holds a change: asked when the answer to the change was lost. */

type Read = Partial<Basket>;

export const lineIn = ({ foodLines }: Read, lineId: string): BasketLine | undefined =>
  foodLines?.find(({ id }) => id === lineId);

export const productOf = (line: AddedLine): string => ('id' in line ? line.id : line.Id);

function countIn({ foodLines = [] }: Read, lines: readonly AddedLine[]): number {
  const ids = lines.map(productOf);
  const alike = foodLines.filter(({ item }) => ids.includes(item?.id));
  return alike.reduce((sum, { quantity }) => sum + quantity, 0);
}

export const hasMoreOf = (read: Read, before: Read, lines: readonly AddedLine[]): boolean =>
  countIn(read, lines) > countIn(before, lines);

/** What must be remembered of a basket to see later whether a change was made. */
export const countedLines = ({ foodLines = [] }: Read) =>
  foodLines.map(
    ({ id, quantity, item }) => ({ id, quantity, item: { id: item?.id } }) as BasketLine,
  );

interface LineChange {
  adds?: () => AddedLine[];
  leaves?: (lines: BasketLine[]) => BasketLine[];
}

/** The same lines after a change that is known to be made. */
export const linesAfter = (lines: BasketLine[], { adds, leaves }: LineChange): BasketLine[] => [
  ...(leaves?.(lines) ?? lines),
  ...(adds?.() ?? []).map(
    (line) => ({ quantity: line.quantity, item: { id: productOf(line) } }) as BasketLine,
  ),
];

/** Whether a line has changed as asked. On a utensil's line the item changes, not the quantity. */
export function hasNewQuantity(read: Read, before: Read, lineId: string, quantity: number) {
  const [line, old] = [lineIn(read, lineId), lineIn(before, lineId)];
  if (!line) return false;
  return line.item?.id === old?.item?.id
    ? line.quantity === quantity && old?.quantity !== quantity
    : old !== undefined;
}

interface Group {
  id: string;
  modifiers?: readonly {
    id: string;
    quantity?: number;
    modgrps?: readonly Group[];
    modGrps?: readonly Group[];
  }[];
}

/** What is chosen in each group, at any depth. */
const choicesIn = (groups: readonly Group[] = []): [group: string, choices: string][] =>
  groups.flatMap(({ id, modifiers = [] }) => [
    [
      id,
      modifiers
        .map((one) => `${one.id} ${one.quantity}`)
        .sort()
        .join(),
    ] as [string, string],
    ...modifiers.flatMap(({ modgrps, modGrps }) => choicesIn(modgrps ?? modGrps)),
  ]);

/** A dish may hold a group more than once. */
const choicesOf = (group: string, choices: [group: string, choices: string][]): string =>
  choices
    .filter(([id]) => id === group)
    .map(([, chosen]) => chosen)
    .join(';');

/** Whether a line is as it was asked for. Groups that were not sent keep their choices. */
export function isMadeUpAs(line: BasketLine | undefined, asked: LineRequest): boolean {
  if (line?.quantity !== asked.quantity || line.item.id !== asked.Id) return false;
  const held = choicesIn(getPayload(line.item.modGrps as BasketModifierGroup[], true));
  const wanted = choicesIn(asked.modGrps as Group[]);
  return wanted.every(([group]) => choicesOf(group, held) === choicesOf(group, wanted));
}

const plain = (code = '') => code.replace(/[\s-]/g, '').toLowerCase();

/** Codes are typed in any case, those of cards also in groups. */
export const isSameCode = (a?: string, b?: string): boolean => plain(a) === plain(b);

export const codesOf = ({ discountLines = [], paymentDiscountLines = [] }: Read): string[] =>
  [
    ...discountLines.map(({ couponCode, promoCode }) => couponCode ?? promoCode ?? ''),
    ...paymentDiscountLines.map(({ paymentDiscountCode }) => paymentDiscountCode),
  ].filter(Boolean);

export const hasCode = (read: Read, code: string): boolean =>
  codesOf(read).some((held) => isSameCode(held, code));

interface Whereabouts {
  storeID: string;
  service: string;
  deliveryAddress?: Partial<DeliveryAddress> | null;
  requestedDateTime: RequestedDateTime;
}

/**
 * Whether a basket has moved to this store, order type, time and, for a delivery, address. Services write an
 * address in several ways. But where another one is asked for, and that `before` would pass for it as well, only
 * its exact lines prove the move: nobody is harmed if a basket is moved twice.
 */
export function isAt(
  { store, service, requestedDateTime, deliveryAddress }: Read,
  to: Whereabouts,
  before: Read['deliveryAddress'],
) {
  const asked = houseLine(to.deliveryAddress);
  const isExact = [deliveryAddress, before].some((address) => houseLine(address) === asked);
  return (
    store?.storeId === to.storeID &&
    service === to.service &&
    requestedDateTime?.isForNow === to.requestedDateTime.isForNow &&
    (to.requestedDateTime.isForNow ||
      requestedDateTime.futureDateTime === to.requestedDateTime.futureDateTime) &&
    (service !== 'delivery' ||
      (isSameDoor(deliveryAddress, to.deliveryAddress) &&
        (isExact || !isSameDoor(before, to.deliveryAddress))))
  );
}

/** The request that adds a line like this one. */
export const requestOf = ({ quantity, item }: BasketLine): LineRequest => ({
  Id: item.id,
  categoryId: item.categoryId,
  quantity,
  modGrps: getPayload(item.modGrps, true),
  parentId: item.parentId,
  recommendationType: item.recommendationType,
  isRestrictedAddon: item.isRestrictedAddon,
  isProductPromo: item.isProductPromo,
  couponCode: item.couponCode,
});
