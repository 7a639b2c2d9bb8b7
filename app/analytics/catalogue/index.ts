import { Event, type Template } from '../providers/records';

import { accountEvents } from './account';
import { appEvents } from './app';
import { cartEvents } from './cart';
import { checkoutEvents } from './checkout';
import { offerEvents } from './offers';
import { orderingEvents } from './ordering';
import { productEvents } from './products';
import { purchaseEvents } from './purchase';

const entries = {
  ...appEvents,
  ...orderingEvents,
  ...offerEvents,
  ...accountEvents,
  ...productEvents,
  ...cartEvents,
  ...checkoutEvents,
  ...purchaseEvents,
};
type Entries = typeof entries;

/** Events that are reported under the name of another one. */
const names = {
  homepageBannerClickToAction: 'homepageBannerCTA',
  selectPromotion: 'select_promotion',
  guestContactDetailsRna: 'guestContactDetails',
  order_Completed: 'orderCompleted',
} as const;
type Names = typeof names;

/** The events that can be reported. */
export type EventName = keyof Entries;
type NameOf<Key> = Key extends keyof Names ? Names[Key] : Key;

type PlaceholderIn<Entry> = Entry extends { [Field in 'data' | 'userAttributes']?: infer Data }
  ? Data extends Template<infer Placeholder>
    ? Placeholder
    : never
  : never;

/** The parameters that an event has room for, such as "%currency%". */
export type PlaceholderOf<Name extends EventName> = {
  [Key in Name]: PlaceholderIn<Entries[Key][number]>;
}[Name];

/** Every event with what each provider receives of it. */
const analyticsEventCatalogue = Object.fromEntries(
  Object.entries(entries).map(([key, payload]) => [
    key,
    new Event(key in names ? names[key as keyof Names] : key, payload),
  ]),
) as { readonly [Key in EventName]: Event<NameOf<Key>> };

export default analyticsEventCatalogue;
