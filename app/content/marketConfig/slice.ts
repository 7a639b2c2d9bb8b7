import {
  GET_MORE_CONTENT,
  MORE_CONTENT_API_ERROR,
  MORE_CONTENT_API_SUCCESS,
} from '@/store/actionTypes';

/** A picture of the CMS; its address comes without a scheme. */
export interface CmsPicture {
  fields?: { file?: { url?: string } };
}

/** One icon of the tab bar, as marketing writes it. */
export interface TrayIcon {
  fields?: {
    /** A tab, or another thing that the tab bar opens. */
    itemId?: string;
    label?: string;
    activeIcon?: CmsPicture;
    defaultIcon?: CmsPicture;
  };
}

export interface NavigationTray {
  icons?: TrayIcon[];
  showLabel?: boolean;
}

/** The entry that holds a country's settings, pictures and links. */
export interface MarketConfigEntry {
  sys?: { id?: string; locale?: string };
  fields?: { navigationTray?: { fields?: NavigationTray } } & Record<string, unknown>;
}

export interface MoreState {
  response: { rootSysId?: string | null; moreContent?: MarketConfigEntry };
  error: boolean;
  isGetMoreContentLoading: boolean;
}

declare module '@/store/types' {
  interface RootState {
    moreReducer: MoreState;
  }
}

const initialState: MoreState = { response: {}, error: false, isGetMoreContentLoading: false };

type MoreAction =
  | { type: typeof GET_MORE_CONTENT }
  | { type: typeof MORE_CONTENT_API_SUCCESS; response: MoreState['response'] }
  | { type: typeof MORE_CONTENT_API_ERROR };

/** The market configuration. A failed request keeps the last good one. */
export function moreReducer(state = initialState, action: MoreAction): MoreState {
  switch (action.type) {
    case GET_MORE_CONTENT:
      return { ...state, isGetMoreContentLoading: true };
    case MORE_CONTENT_API_SUCCESS:
      return { response: action.response, error: false, isGetMoreContentLoading: false };
    case MORE_CONTENT_API_ERROR:
      return { ...state, error: true, isGetMoreContentLoading: false };
    default:
      return state;
  }
}
