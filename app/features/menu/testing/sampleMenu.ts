/*
 * Builds a small catalogue for tests, with one dish or category for each case: always served,
 * served by weekday, hidden itself, or inside a hidden category.
 */
import type { Availability, MenuCatalogue, MenuCategory, MenuItem } from '@/records/menu';

/**
 * Times are "HHmm" strings without a colon, on the store's clock.
 */
export const served = (from: string, to: string, day = 'EVERYDAY'): Availability => ({
  price: 500,
  dayOfWeek: { day },
  availableHours: { startTime: { time: from }, endTime: { time: to } },
});

const item = (id: string, name: string, isHidden = false): MenuItem => ({
  id,
  url: id,
  dname: [{ value: name }],
  isHidden,
  availability: [served('0000', '2359')],
});

/**
 * Wraps each item in a product of its own, so 'toast' sits in product 'toast-prod' and the two ids
 * cannot be confused.
 */
const category = (id: string, items: MenuItem[], fields?: Partial<MenuCategory>): MenuCategory => ({
  id,
  dname: [{ value: id }],
  products: items.map((one) => ({ id: `${one.id}-prod`, items: [one] })),
  ...fields,
});

/**
 * Shared by mains and breakfast, to test a dish that one category still serves after the other has
 * closed.
 */
const wrap = item('wrap', 'Garden Wrap');

/** Breakfast ends at half past ten, on Saturdays an hour later. */
export const sampleMenu = (id = 'A'): MenuCatalogue => ({
  id,
  categories: [
    {
      id: 'menu',
      name: 'Menu',
      categories: [
        category('mains', [item('burger', 'Chef’s Burger'), wrap, item('trial', 'Wrap', true)]),
        category('breakfast', [item('toast', 'Toast'), wrap], {
          isTimeSpecific: true,
          availability: [served('0500', '1030', 'Friday'), served('0500', '1130', 'Saturday')],
        }),
        category('extras', [item('bag', 'Wrap Bag')], { isHidden: true }),
      ],
    },
  ],
});

/**
 * The fixed +10:00 below fits because June is outside Sydney's daylight saving: 11:00 on the 6th
 * is 01:00 UTC.
 */
export const ZONE = 'Australia/Sydney';

/** Epoch seconds of a time in Sydney, on a Friday (the 5th) or a Saturday (the 6th). */
export const inSydney = (day: 5 | 6, time: string) =>
  Date.parse(`2026-06-0${day}T${time}+10:00`) / 1000;
