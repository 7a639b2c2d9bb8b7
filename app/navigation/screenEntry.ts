import type { ReorderRecord } from '@/components/header';
import type { Loader } from '@/components/page/lazyComponent';

import type { HeaderOptions } from './headerOptions';

/** What headers follow besides the screen. */
interface HeaderFacts {
  /** The screen that the customer came from. */
  cameFrom: string;
  /** The title of a search for stores: by address for a delivery. */
  searchTitle: string;
}

export interface PageFacts extends HeaderFacts {
  showsAccount: boolean;
}

/** What the caller of a pop-up says about its header and the way out. */
export interface PopUpParams {
  /** Its own name; links and older callers say it. */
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
  /** Of the order in the making. */
  orderType?: string;
}

export interface PopUpFacts extends HeaderFacts {
  /** Those of the newest call. */
  params: PopUpParams;
  service: string;
  isReview: boolean;
  hasCouponFailed: boolean;
  reorder: ReorderRecord;
}

type Header<Facts> = HeaderOptions | ((facts: Facts) => HeaderOptions);

/** Where a screen lies, each with its header there. */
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
  /** The text that names it: in the browser's tab, and on the page until it sets a title itself. */
  title: string;
  load: Loader;
  /** What the component is given besides the route. */
  props?: object;
  /** It paints a bar or a picture down to the phone's edge, and keeps its own distance from it. */
  reachesEdge?: true;
  /**
   * For one moment of a payment, an order or a session. Some act as soon as they open: a browser that
   * loads the app again must not open them again.
   */
  isMomentary?: true;
  /** It tells how a payment or an order stands: maintenance, an update and the waiting room let it be. */
  isAboutOrder?: true;
}

type ComponentOf<File> = File extends { default: infer Component } ? Component : File[keyof File];
type PropsOf<Component> = Component extends (props: infer Props) => void ? Props : never;
type RouteParams<Props> = Props extends { route: { params: infer Params } } ? Params : undefined;
type OwnParams<Entry> = Entry extends { load: () => Promise<infer File> }
  ? RouteParams<PropsOf<ComponentOf<File>>>
  : undefined;

type PlaceIn<Entry> = Extract<keyof Entry, keyof Places>;

/** A pop-up may be told about its header too, and the first page of a tab anything. */
type Opening<Entry> = [PlaceIn<Entry>] extends [never]
  ? object | undefined
  : 'popUp' extends PlaceIn<Entry>
    ? WithHeader<OwnParams<Entry>>
    : OwnParams<Entry>;
type WithHeader<Params> = [Params] extends [undefined]
  ? PopUpParams | undefined
  : (NonNullable<Params> & PopUpParams) | Extract<Params, undefined>;

/** What the screens of a table take from whoever opens them. */
export type ParamsOf<Entries> = { [Name in keyof Entries]: Opening<Entries[Name]> };

export type PopUpsOf<Entries> = {
  [Name in keyof Entries as 'popUp' extends keyof Entries[Name] ? Name : never]: true;
};
