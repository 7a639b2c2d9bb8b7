import { sharedConstants } from '@/config/sharedConstants';
import type { StatusContent } from '@/records/cmsPages';
import type { Order } from '@/records/order';

const WHATEVER_THE_TIME = ['checkedin-not_collected', 'checkedin-abandoned'];

export const paymentTypeOf = (order: Order) => order.paymentReferences?.[0]?.paymentType ?? '';

/** The texts for an order at a status, with the customer's name filled in; none without an entry. */
export function getOrderTrackingContent(
  entries: StatusContent[],
  order: Order,
  status: string,
  firstName = order.customer?.firstName ?? '',
) {
  const word = status.toLowerCase();
  const found = entries.find(
    ({ orderStatus, scheduleOrders, collectionPoint }) =>
      orderStatus?.toLowerCase() === word &&
      (scheduleOrders === !order.requestedDateTime?.isForNow || WHATEVER_THE_TIME.includes(word)) &&
      (!collectionPoint || collectionPoint === order.collectionPoint?.name),
  );
  const paysOnArrival = found?.payOnArrival && paymentTypeOf(order) === sharedConstants.payByCash;
  return {
    ...found,
    headline: found?.headline?.split('##customerName##').join(firstName),
    subHeadline: paysOnArrival ? found.payOnArrivalSubheadline : found?.subHeadline,
    imageSource: found?.icon?.fields?.file?.url,
  };
}

interface Piece {
  text: string;
  /** It was filled in, and stands out. */
  isStressed: boolean;
}

/** A text with its tokens, which stand between "##" marks, replaced. */
export const fillTokens = (template: string, values: Record<string, string>): Piece[] =>
  template.split('##').map((piece) => {
    const isToken = Object.hasOwn(values, piece);
    return { text: isToken ? values[piece] : piece, isStressed: isToken && piece !== 'carNumber' };
  });
