/*
 * Chooses and draws the component for one CMS entry of the home page. The entry's content type is
 * looked up in one table; for the type that stands for the app's own blocks, the entry's name is
 * looked up in a second. The function found there gets the entry's fields and the block's props
 * and returns the element. An entry without such a function goes to OrderBarRow.
 */
import { memo, type ReactNode } from 'react';

import { StaticBrandPage } from '@/content/brandPage/StaticBrandPage';
import { BrazeContentComponent } from '@/content/contentCards/BrazeContentComponent';
import { RawContentModule } from '@/content/flexible/RawContentModule';
import { LoyaltyCrmSignupComponent } from '@/content/signUp/LoyaltyCrmSignupComponent';
import { OfferDealComponent } from '@/features/offers';
import { PDPUpsellComponent } from '@/features/product';
import type { CmsEntry } from '@/records/cms';
import { componentNames as names, tabNavigation } from '@/routes/names';
import { useTenantValue } from '@/store/tenant';
import { getIdFromContentful, getIdOfOSUIFromContentFul } from '@/utils/cms/cmsQueries';

import { OrderBarRow } from '../components/orderBars';
import { BrandComponent } from './BrandComponent';
import { GeneralRoutingCommunicationComponent } from './GeneralRoutingCommunicationComponent';
import { GenericMenuCategoriesComponent } from './GenericMenuCategoriesComponent';
import { GiftCardEntryComponent } from './GiftCardEntryComponent';
import { CarousalComponent } from './hero/CarouselComponent';
import { LTOBannerComponent } from './LTOBannerComponent';
import { ReorderComponent } from './ReorderComponent';
import { RewardsBlock } from './RewardsBlock';
import { SingleBannerComponent } from './SingleBannerComponent';
import { WelcomeMessageBanner } from './WelcomeMessageBanner';

/** What the page gives each of its blocks. */
export interface PageProps {
  blocks: CmsEntry[];
  renderToastMessage: (message: string) => void;
  tabToNavigateAfterLogin?: string;
}

interface BlockProps extends PageProps {
  block: CmsEntry;
  sendCarouselEvent: boolean;
}

/**
 * Called as a plain function during the render of Block, not mounted as a component. A hook inside
 * it would count as one of Block's own and change with the entry, so the tenant switches are read
 * in the small components below.
 */
type Draw = (fields: object, props: BlockProps) => ReactNode;

/**
 * Reads the same switch as CouponsAndDeals but the other way round, so for one tenant either these
 * modules or the coupons and deals can appear, not both.
 */
function RevampedModule({ block }: { block: CmsEntry }) {
  const isShown = useTenantValue('showRevampedRewards', false);
  return isShown ? <RawContentModule response={block} /> : null;
}

/** Left out where the country has the revised promotions, which have blocks of their own. */
function CouponsAndDeals({ block, renderToastMessage }: BlockProps) {
  const isRevamped = useTenantValue('showRevampedRewards', false);
  return isRevamped ? null : (
    <OfferDealComponent
      isFromHomeComponent
      renderToastMessage={renderToastMessage}
      scrollToComponentFromHome={getIdOfOSUIFromContentFul(block)}
    />
  );
}

/** By the entry's content type. */
const kinds: Record<string, Draw | undefined> = {
  // The fields are typed only as object, so the compiler cannot tell whether an entry has what its
  // component reads. Some components take them whole as response and others spread as props; a new
  // line has to follow the component's own form.
  [names.carousalComponent]: (fields, { sendCarouselEvent }) => (
    <CarousalComponent response={fields} sendCarouselEvent={sendCarouselEvent} />
  ),
  // The grid is the same component as the carousel, drawn with isGrid and without the event
  // switch.
  [names.grid]: (fields) => <CarousalComponent response={fields} isGrid />,
  [names.singleBannerComponent]: (fields) => <SingleBannerComponent response={fields} />,
  [names.routingComponent]: (fields) => <GeneralRoutingCommunicationComponent {...fields} />,
  [names.limitedTimeOffers]: (fields) => <LTOBannerComponent {...fields} />,
  [names.brand]: (fields) => <BrandComponent {...fields} />,
  [names.crmSignUp]: (fields) => <LoyaltyCrmSignupComponent response={fields} />,
  [names.giftCardEntryComponent]: (fields) => <GiftCardEntryComponent response={fields} />,
  [names.staticBrandPage]: (fields) => <StaticBrandPage data={fields} />,
  [names.vynRewardsComponent]: (_, props) => <RewardsBlock {...props} />,
  // The fallback uses || so that an empty location in the CMS also becomes HOME_A, not just a
  // missing one.
  [names.brazeComponent]: (_, { block }) => (
    <BrazeContentComponent
      location={String(block.fields?.contentCardLocation || 'HOME_A')}
      isHomePage
    />
  ),
  fctPageModuleCouponList: (_, { block }) => <RevampedModule block={block} />,
  fctPageModuleFlexibleTout: (_, { block }) => <RevampedModule block={block} />,
};

/** The blocks that the app fills by itself, by the entry's name. */
const appBlocks: Record<string, Draw | undefined> = {
  // These functions ignore the entry's fields: the entry only says where on the page the block
  // stands.
  [names.browseCategories]: () => <GenericMenuCategoriesComponent />,
  [names.recommendations]: () => <PDPUpsellComponent route={tabNavigation.Home} />,
  // Two entry names lead to the same block, so a change to CouponsAndDeals shows under both.
  [names.offersAndDeals]: (_, props) => <CouponsAndDeals {...props} />,
  [names.offersAndDealsZA]: (_, props) => <CouponsAndDeals {...props} />,
  [names.reorder]: () => <ReorderComponent />,
  [names.wlcMsgBanner]: () => <WelcomeMessageBanner />,
};

/**
 * One entry of the home page. An entry that is in neither table may be a bar of the order type. The list
 * is drawn again whenever a block has been measured: `memo` spares the blocks this.
 */
export const Block = memo(function Block(props: BlockProps) {
  // memo compares the props one by one by identity. The page has to pass the same blocks array and
  // the same renderToastMessage each time, or each block is drawn again after all.
  const { block } = props;
  const kind = getIdFromContentful(block);
  // An entry of type names.grid is found in kinds straight away. One of type
  // names.orderServComponent is looked up by its name instead, and a name that appBlocks lacks
  // gives undefined, which leads to the order bar. Entries without fields are drawn with an empty
  // object, so the functions need no check of their own.
  const draw =
    kind === names.orderServComponent ? appBlocks[getIdOfOSUIFromContentFul(block)] : kinds[kind];
  return draw ? draw(block.fields ?? {}, props) : <OrderBarRow block={block} />;
});
