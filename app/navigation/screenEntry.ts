import type { ReorderRecord } from '@/components/header';
import type { Loader } from '@/components/page/lazyComponent';

import type { HeaderOptions } from './headerOptions';

/** What a header may depend on, besides its screen. */
interface HeaderFacts {
  /** The screen that the customer came from. */
  cameFrom: string;
  /** The title of a search for stores: by address for a delivery. */
  searchTitle: string;
}

export interface PageFacts extends HeaderFacts {
  showsAccount: boolean;
}

/** What the caller of a pop-up sets for its header and for leaving it. */
export interface PopUpParams {
  /** The pop-up's own name. Links and older callers pass it. */
  initalRoute?: string;
  reset?: boolean;
  disableBackButton?: boolean;
  redirectToCheckout?: boolean;
  promoTitle?: string;
  closeCallback?: () => unknown;
  goBack?: boolean;
  postOrderTracking?: string;
  id?: unknown;
  isChanged?: unknown;
  isConfirmSettings?: boolean;
  /** Order type of the order that is being set up. */
  orderType?: string;
}

export interface PopUpFacts extends HeaderFacts {
  /** The parameters of the latest call. */
  params: PopUpParams;
  service: string;
  isReview: boolean;
  hasCouponFailed: boolean;
  reorder: ReorderRecord;
}

type Header<Facts> = HeaderOptions | ((facts: Facts) => HeaderOptions);

/** Where a screen can be opened, with its header for each place. */
export interface Places {
  /** Among the pages that fill the screen, above the tabs. */
  page?: Header<PageFacts>;
  popUp?: Header<PopUpFacts>;
  /** Inside a tab. */
  home?: Header<unknown>;
  more?: Header<unknown>;
  promos?: Header<unknown>;
}

export interface ScreenEntry extends Places {
  /** Key of the title in the browser's tab, and on the page until it sets one itself. */
  title: string;
  load: Loader;
  /** What the component is given besides the route. */
  props?: object;
  /** The screen draws down to the phone's lower edge and keeps its own distance from it. */
  reachesEdge?: true;
  /**
   * For one moment of a payment, an order or a session. Some act as soon as they open: a browser that
   * loads the app again must not open them again.
   */
  isMomentary?: true;
  /** It shows a payment or an order: maintenance, updates and the waiting room don't cover it. */
  isAboutOrder?: true;
}

type ComponentOf<File> = File extends { default: infer Component } ? Component : File[keyof File];
type PropsOf<Component> = Component extends (props: infer Props) => void ? Props : never;
type RouteParams<Props> = Props extends { route: { params: infer Params } } ? Params : undefined;
type OwnParams<Entry> = Entry extends { load: () => Promise<infer File> }
  ? RouteParams<PropsOf<ComponentOf<File>>>
  : undefined;

type PlaceIn<Entry> = Extract<keyof Entry, keyof Places>;

/** Pop-ups also take parameters for their header. The first page of a tab takes anything. */
type Opening<Entry> = [PlaceIn<Entry>] extends [never]
  ? object | undefined
  : 'popUp' extends PlaceIn<Entry>
    ? WithHeader<OwnParams<Entry>>
    : OwnParams<Entry>;
type WithHeader<Params> = [Params] extends [undefined]
  ? PopUpParams | undefined
  : (NonNullable<Params> & PopUpParams) | Extract<Params, undefined>;

/** The parameters of each screen in a table. */
export type ParamsOf<Entries> = { [Name in keyof Entries]: Opening<Entries[Name]> };

export type PopUpsOf<Entries> = {
  [Name in keyof Entries as 'popUp' extends keyof Entries[Name] ? Name : never]: true;
};
