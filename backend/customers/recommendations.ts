import type { Order } from '@/records/order';

import { extras } from '../catalogue/dishes/specials';

const isFood = (id: string) => !extras.dishes.some((extra) => extra.id === id);

/** The last one is no longer on the menu, on purpose: the app has to leave it out. */
const suggestions = ['garden-wrap', 'fries', 'I-120-1', 'apple-pie', 'winter-stew'];

/** What a member has ordered, then what others like, for each way of ordering. */
export const recommendationsFrom = (orders: Order[]) =>
  ['pickup', 'delivery'].flatMap((service) => {
    const ordered = orders
      .filter((order) => order.service === service)
      .flatMap(({ foodLines = [] }) => foodLines.flatMap(({ item }) => item?.id ?? []))
      .filter(isFood);
    return [...new Set([...ordered, ...suggestions])].map((id) => ({
      id,
      channel: 'app',
      service,
    }));
  });
