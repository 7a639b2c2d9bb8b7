import type { Exclusion, FlatMenu, MenuCatalogue, MenuCategory, MenuItem } from '@/records/menu';
import type { Fulfillment } from '@/records/store';

import type { RecommendedEntry, RecommendedProduct } from '../rules/recommendations';

/** A catalogue as it came, from which every later menu of that name and language is built. */
export interface MenuDownload {
  status: number;
  response: MenuCatalogue;
  headers?: Record<string, string>;
  language?: string;
}

/** What a fetch brings. */
export interface BuiltMenu {
  menuResponse?: MenuDownload;
  /** What the store sells at the order's time. */
  response: Partial<MenuCatalogue>;
  flatResponse: Partial<FlatMenu>;
  lastModified: string;
  /** Absent when the store could not be asked. */
  exclusionsResponse?: Exclusion[];
  /** The menus of the day, also those that are out of their hours. */
  timeSpecificResponse: MenuCategory[];
  timeSpecificItemResponse: MenuItem[];
}

export interface MenuState extends BuiltMenu {
  /** The categories of `response`'s menu root. */
  data: { categories: MenuCategory[] };
  /** The store and the order's time there, as last told by actions of other features. */
  storeId: string;
  fulfillment: Fulfillment;
  isLoading: boolean;
  isFetchResponseLoaded: boolean;
  isMenuReset: boolean;
  error: boolean;

  currentItemDetails?: MenuItem;
  flatListData?: FlatMenu;
  isItemDetailsLoading: boolean;

  /** As they came, and joined with the present menu. */
  recommendations: RecommendedEntry[];
  recommendedProducts: RecommendedProduct[];

  isItemFavouriteLoading: boolean;
  isItemUnFavouriteLoading: boolean;
  isItemFavouriteSuccess: boolean;
  isItemUnFavouriteSuccess: boolean;

  /** What was found; the whole menu after a fetch; an empty list once the search is cleared. */
  searchResults?: Partial<MenuCatalogue> | [];
  query?: string;
  isSearching?: boolean;
  viewMode?: 'search' | 'carousel';
  viewModeType: string;
  navigationPath: string | null;
}

declare module '@/store/types' {
  interface RootState {
    menuReducer: MenuState;
  }
}

export const noMenu: BuiltMenu & Pick<MenuState, 'data'> = {
  menuResponse: undefined,
  response: {},
  flatResponse: {},
  data: { categories: [] },
  lastModified: '',
  exclusionsResponse: [],
  timeSpecificResponse: [],
  timeSpecificItemResponse: [],
};

export const initialMenuState: MenuState = {
  ...noMenu,
  storeId: '',
  fulfillment: { scheduled: {} },
  isLoading: false,
  isFetchResponseLoaded: false,
  isMenuReset: false,
  error: false,
  isItemDetailsLoading: false,
  recommendations: [],
  recommendedProducts: [],
  isItemFavouriteLoading: false,
  isItemUnFavouriteLoading: false,
  isItemFavouriteSuccess: false,
  isItemUnFavouriteSuccess: false,
  viewModeType: 'oneUp',
  navigationPath: null,
};
