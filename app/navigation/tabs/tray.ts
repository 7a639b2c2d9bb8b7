import type { LucideIcon } from 'lucide-react-native';
import Bike from 'lucide-react-native/icons/bike';
import House from 'lucide-react-native/icons/house';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import UserRound from 'lucide-react-native/icons/user-round';
import Utensils from 'lucide-react-native/icons/utensils';

import type { PictureSource } from '@/components/pictures/imageSource';
import type { CmsPicture } from '@/records/cms';
import type { NavigationTray } from '@/records/market';
import { tabNavigation } from '@/routes/names';
import { paint, sign } from '@/theme/images/art';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

import { activeCart, inactiveCart } from './cartDrawings';

/** One item of the tab bar, as it is drawn. */
export interface TabItem {
  itemId: string;
  label: string;
  activeIcon: PictureSource;
  defaultIcon: PictureSource;
}

export interface Tray {
  items: TabItem[];
  showLabel: boolean;
}

/** Which tab an item opens; "rewards" is another name for the promotions. */
const tabs: Record<string, string> = {
  [tabNavigation.Home]: tabNavigation.Home,
  [tabNavigation.Order]: tabNavigation.Order,
  [tabNavigation.Account]: tabNavigation.Account,
  [tabNavigation.More]: tabNavigation.More,
  [tabNavigation.Cart]: tabNavigation.Cart,
  [tabNavigation.Promos]: tabNavigation.Promos,
  [tabNavigation.PromosZA]: tabNavigation.Promos,
};

export const tabOf = (itemId: string): string | undefined =>
  Object.hasOwn(tabs, itemId) ? tabs[itemId] : undefined;

type TrayIconFields = NonNullable<NavigationTray['icons']>[number]['fields'];

interface BuiltIn {
  labelKey: string;
  activeIcon: PictureSource;
  defaultIcon: PictureSource;
}

const builtIn = (labelKey: string, Icon: LucideIcon): BuiltIn => ({
  labelKey,
  activeIcon: sign(Icon, paint.red),
  defaultIcon: sign(Icon),
});

const offers = builtIn('Promos', TicketPercent);

/** What the app itself calls the items, and draws for them. */
const builtIns: Record<string, BuiltIn | undefined> = {
  [tabNavigation.Home]: builtIn('home', House),
  [tabNavigation.Order]: builtIn('menuTitle', Utensils),
  [tabNavigation.Delivery]: builtIn('delivery', Bike),
  [tabNavigation.Promos]: offers,
  [tabNavigation.PromosZA]: offers,
  [tabNavigation.Cart]: {
    labelKey: 'cartTitle',
    activeIcon: activeCart,
    defaultIcon: inactiveCart,
  },
  [tabNavigation.Account]: builtIn('accountTitle', UserRound),
  [tabNavigation.More]: builtIn('moreTitle', Ellipsis),
};

const pictureOf = (...files: (CmsPicture | undefined)[]): PictureSource | undefined => {
  const uri = files.map((file) => cmsPictureUri(file?.fields?.file?.url)).find(Boolean);
  return uri ? { uri } : undefined;
};

/** Editors' capitals don't count in the name of an item that the app knows. */
const idOf = (itemId = ''): string =>
  Object.hasOwn(builtIns, itemId.toLowerCase()) ? itemId.toLowerCase() : itemId;

/** An item that lacks its label or its icons gets the app's own: nobody finds what is not drawn. */
function itemOf(itemId: string, fields: TrayIconFields = {}): TabItem {
  const { label, activeIcon, defaultIcon } = fields;
  const own = builtIns[itemId];
  return {
    itemId,
    label: label || (own ? translate(own.labelKey) : ''),
    activeIcon: pictureOf(activeIcon, defaultIcon) ?? own?.activeIcon ?? {},
    defaultIcon: pictureOf(defaultIcon, activeIcon) ?? own?.defaultIcon ?? {},
  };
}

/**
 * The tab bar that marketing describes. A tab that is listed twice shows once, and a tray without a
 * single tab counts as none.
 */
export function trayFromCms(tray?: NavigationTray): Tray | undefined {
  const seen = new Set<string>();
  const items: TabItem[] = [];
  for (const { fields } of tray?.icons ?? []) {
    const itemId = idOf(fields?.itemId);
    const place = tabOf(itemId) ?? itemId;
    if (!place || seen.has(place)) continue;
    seen.add(place);
    items.push(itemOf(itemId, fields));
  }
  const hasTab = items.some(({ itemId }) => tabOf(itemId));
  return hasTab ? { items, showLabel: tray?.showLabel ?? false } : undefined;
}

const { Home, Order, Promos, Cart, More } = tabNavigation;

/** The tab bar of an app that has never heard from the CMS. */
export const builtInTray = (): Tray => ({
  showLabel: true,
  items: [Home, Order, Promos, Cart, More].map((itemId) => itemOf(itemId)),
});
