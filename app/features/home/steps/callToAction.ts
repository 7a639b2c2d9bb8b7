import { EventType, logEvent } from '@/analytics';
import { dispositionTypeEvent } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import { hasExpired, keepWish } from '@/features/listing';
import { chooseEventStore } from '@/features/product';
import { leadsSomewhere, openLink } from '@/platform/appLinks';
import type { Campaign } from '@/records/homePage';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenParams } from '@/routes/params';
import { selectDisposition, selectHasFood } from '@/store/selectors';
import { buildRedirectionUrl } from '@/utils/customer/redirection';
import Utils from '@/utils/Utils';

import { sendSelectPromotionAnalytics } from '../analytics';
import { targetOf } from '../rules/targets';
import { selectUserStatus } from '../selectors';
import { chooseOrderType } from './toMenu';

/** Secure pages, and those of the app's own service, are shown inside the app. */
export const isWebPage = (url = ''): boolean => /^(\/|https:)/.test(url.trim());

type WebRoute = 'MoreOptionExplore' | 'WebGenericComponent';

export function openWebPage(url: string, route: WebRoute, params?: ScreenParams[WebRoute]): void {
  if (!isWebPage(url)) return;
  navigation.navigate(route, {
    externalurl: buildRedirectionUrl(url.trim()),
    ...params,
  });
}

/** Without any link a campaign leads to the menu. */
export const isFollowable = (link: string | undefined, { externalUrl }: Campaign): boolean =>
  externalUrl ? isWebPage(externalUrl) : !link?.trim() || leadsSomewhere(link);

interface Way {
  /** Asks whether to give up the basket for an event order; without it the event's stores open at once. */
  askToSwitch?: () => void;
  /** Called as the link itself opens, and not where something else has to be chosen first. */
  onWay?: () => void;
}

/** Follows the link of any call to action on Home, as an editor has typed it. */
export function followLink(link: string, { askToSwitch, onWay }: Way = {}): void {
  const state = currentState();
  const { localized } = selectUserStatus(state);
  const { menu, isEvent } = targetOf(link);
  if (menu && hasExpired(menu.category, menu.item)) return;
  if (menu && !localized && !isEvent) {
    keepWish({ categoryName: menu.category, itemName: menu.item });
    return chooseOrderType();
  }
  if (isEvent && !(localized && selectDisposition(state) === dispositionTypeEvent)) {
    const asks = localized && selectHasFood(state) && askToSwitch;
    return asks ? asks() : chooseEventStore();
  }
  // The link itself names category and product to the listing.
  if (menu) Utils.setFromBanner(true);
  onWay?.();
  const { category: categoryName, item: itemName } = menu ?? {};
  // A link may not ask for this by itself: the menu says so if the store lacks the dish.
  if (itemName && !/[?#%]/.test(link))
    navigation.navigate(tabNavigation.Order, { categoryName, itemName, isFromMarketingHero: true });
  else openLink(link);
}

interface Tap extends Pick<Way, 'askToSwitch'> {
  link?: string;
  campaign: Campaign;
  /** The place of the slide in its carousel. */
  index?: number;
  /** Outside pages open in the screen that hears their messages. */
  webGeneric?: boolean;
}

/** Follows a tap on a slide or a banner. */
export function navigateOnOrderNow({ link, campaign, index = 0, ...tap }: Tap): void {
  const other = { '%eventType%': EventType.Other };
  logEvent('homepageBannerCTA', { ...other, '%index%': index, '%content%': campaign.subHeadline });
  logEvent('orderNow', other);

  if (campaign.externalUrl) {
    const { WebGenericComponent, MoreOptionExplore } = stackNavigation;
    const params = { hideheader: true, redirectRoute: tabNavigation.Home };
    openWebPage(
      campaign.externalUrl,
      tap.webGeneric ? WebGenericComponent : MoreOptionExplore,
      params,
    );
    return;
  }
  if (!link?.trim()) {
    navigation.navigate(tabNavigation.Order, { categoryToScroll: campaign.name ?? '' });
    sendSelectPromotionAnalytics(campaign.analyticsData);
    return;
  }

  const state = currentState();
  const audience = { user: selectUserStatus(state), disposition: selectDisposition(state) };
  followLink(link, {
    askToSwitch: tap.askToSwitch,
    onWay: () => sendSelectPromotionAnalytics(campaign.analyticsData, audience),
  });
}
