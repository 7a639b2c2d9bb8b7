import type { EventTypeValue, ProductAction, PromotionAction } from '@/platform/analyticsKits';

import type { EventName, PlaceholderOf } from '../catalogue';

type Plain = string | number | boolean | null | undefined;
type Items = readonly object[];

/** Parameters that carry more than one plain value. */
interface Special {
  '%eventType%': EventTypeValue;
  '%event_type%': EventTypeValue;
  '%product_action_type%': ProductAction;
  '%promotion_action_type%': PromotionAction;

  '%items%': Items;
  '%ga4Items%': Items;
  /** Some events report a single product here. */
  '%fullstoryItems%': object;
  '%fullStoryItems%': Items;
  '%products%': Items;

  '%userAttributes%': object;
  '%custom_attributes%': object;
  '%custom_properties%': object;
  '%payment_data%': object;
}

type ValueOf<Placeholder> = Placeholder extends keyof Special
  ? Special[Placeholder]
  : Plain | readonly Plain[];

/** The parameters of an event. One that the event does not use is a compile error. */
export type EventParameters<Name extends EventName> = {
  [Placeholder in PlaceholderOf<Name>]?: ValueOf<Placeholder>;
};
