import { ANALYTICS_DATA_PERSIST } from '@/store/actionTypes';

/** The items that have been reported as seen in this run, by the place where they were seen. */
interface ReportedImpressions {
  plpViewItems: string[];
  favouriteViewItems: string[];
  viewPromotionItems: string[];
}

declare module '@/store/types' {
  interface RootState {
    analyticsReducer: ReportedImpressions;
  }
}

const initialState: ReportedImpressions = {
  plpViewItems: [],
  favouriteViewItems: [],
  viewPromotionItems: [],
};

/** Remembers one item for each of the lists that are named. */
export const analyticsDataPersistAction = (
  payload: Partial<Record<keyof ReportedImpressions, string>>,
) => ({ type: ANALYTICS_DATA_PERSIST, payload });

type ImpressionAction = ReturnType<typeof analyticsDataPersistAction>;

/** A list that the action does not name remembers the empty text. */
const withItem = (items: string[], item = ''): string[] => [...new Set([...items, item])];

export function analyticsReducer(
  state = initialState,
  { type, payload = {} }: ImpressionAction,
): ReportedImpressions {
  if (type !== ANALYTICS_DATA_PERSIST) return state;
  return {
    plpViewItems: withItem(state.plpViewItems, payload.plpViewItems),
    favouriteViewItems: withItem(state.favouriteViewItems, payload.favouriteViewItems),
    viewPromotionItems: withItem(state.viewPromotionItems, payload.viewPromotionItems),
  };
}
