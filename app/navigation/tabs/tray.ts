import type { LucideIcon } from 'lucide-react-native';
import House from 'lucide-react-native/icons/house';
import Ellipsis from 'lucide-react-native/icons/ellipsis';
import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import Utensils from 'lucide-react-native/icons/utensils';

import type { PictureSource } from '@/components/pictures/imageSource';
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

/**
 * The tab bar that marketing describes. A tab that is listed twice shows once, and a tray without a
 * single tab counts as none.
 */
export function trayFromCms(tray?: NavigationTray): Tray | undefined {
  const seen = new Set<string>();
  const items: TabItem[] = [];
  for (const { fields } of tray?.icons ?? []) {
    const { itemId, label = '', activeIcon, defaultIcon } = fields ?? {};
    const place = itemId && (tabOf(itemId) ?? itemId);
    if (!place || seen.has(place)) continue;
    seen.add(place);
    items.push({
      itemId,
      label,
      activeIcon: { uri: cmsPictureUri(activeIcon?.fields?.file?.url) },
      defaultIcon: { uri: cmsPictureUri(defaultIcon?.fields?.file?.url) },
    });
  }
  const hasTab = items.some(({ itemId }) => tabOf(itemId));
  return hasTab ? { items, showLabel: tray?.showLabel ?? false } : undefined;
}

const builtIn = (itemId: string, labelKey: string, Icon: LucideIcon) => ({
  itemId,
  labelKey,
  activeIcon: sign(Icon, paint.red),
  defaultIcon: sign(Icon),
});

const builtInItems = [
  builtIn(tabNavigation.Home, 'home', House),
  builtIn(tabNavigation.Order, 'menuTitle', Utensils),
  builtIn(tabNavigation.Promos, 'Promos', TicketPercent),
  {
    itemId: tabNavigation.Cart,
    labelKey: 'cartTitle',
    activeIcon: activeCart,
    defaultIcon: inactiveCart,
  },
  builtIn(tabNavigation.More, 'moreTitle', Ellipsis),
];

/** The tab bar of an app that has never heard from the CMS. */
export const builtInTray = (): Tray => ({
  showLabel: true,
  items: builtInItems.map(({ labelKey, ...item }) => ({ ...item, label: translate(labelKey) })),
});
