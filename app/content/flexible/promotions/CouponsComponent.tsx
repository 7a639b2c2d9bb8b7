/*
 * Draws a promotion module: a header with its coupons in the layout the module names, or a message
 * when there are none or they could not be read. The source is a hook that LoadedCoupons calls;
 * its result is sorted into loading, failed, empty or filled, and that picks what is drawn.
 * Presses from each layout return to navigationCallback, which asks the guard first, then whether
 * a store must be chosen, and then opens the coupon. The measured height goes up to the parent.
 */
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { RetryNotice } from '@/components/messages/RetryNotice';
import { flexibleLayoutType } from '@/config/appConstants/content';
import type { Coupon } from '@/domain/coupons/Coupon';
import type { PromotionListModule } from '@/domain/flexibleContent/models';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectDisposition, selectIsLocalized, selectStoreId } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { selectIsContentLoading, selectIsMenuLoading } from '../../selectors';
import { CouponCarousel } from './CouponCarousel';
import type { CouponListProps } from './couponItems';
import { CouponList } from './CouponList';
import { FlexibleHeaderComponent } from './FlexibleHeaderComponent';
import { HorizontalCouponList } from './HorizontalCouponList';
import { openCoupon } from './openCoupon';
import { moduleColors } from './templates';
import { useRewardsNavigationGuard } from './useRewardsNavigationGuard';

/** What a coupon use case answers. */
export interface CouponsResult {
  /**
   * Missing means that nothing has been read yet, an empty array that there are no coupons.
   * Loading and failure are told from emptiness by this difference.
   */
  data?: Partial<Coupon>[];
  isLoading?: boolean;
  isFetching?: boolean;
  /**
   * In milliseconds. The guard receives 0 when it is missing.
   */
  dataUpdatedAt?: number;
  isError?: boolean;
  /** The request waits for a connection. */
  isPaused?: boolean;
  /** There is what a request needs: without a basket, for example, nothing can be asked. */
  isEnabled?: boolean;
  refetch?: (options: { cancelRefetch: boolean }) => unknown;
}

/**
 * Sources are hooks and run in each render of the list, so they must follow the rules of hooks.
 */
export type UseCoupons = (module: PromotionListModule) => CouponsResult;

interface Props {
  module: PromotionListModule;
  index?: number;
  updateModuleHeightsArray?: (index: number, height: number) => void;
}

/**
 * Reported in place of a measured height of 0.
 */
const HEIGHT_UNTIL_MEASURED = 100;

/**
 * A layout that is not listed here gives undefined; the header is then drawn without coupons.
 */
const layouts: Record<string, ((props: CouponListProps) => React.ReactNode) | undefined> = {
  [flexibleLayoutType.LIST]: CouponList,
  [flexibleLayoutType.HORIZONTAL]: HorizontalCouponList,
  [flexibleLayoutType.SINGLE]: CouponCarousel,
};

/** Whether taps are to be ignored, by what the app knows of the order and what is still loading. */
function useTapsIgnored(result: CouponsResult): boolean {
  // Fields that a source leaves out count as idle, with no coupons and time 0, so that simple
  // sources need not fill them in.
  return useRewardsNavigationGuard({
    selectedStoreId: useSelector(selectStoreId),
    orderType: useSelector(selectDisposition),
    isLocalized: useSelector(selectIsLocalized),
    isMenuLoading: useSelector(selectIsMenuLoading),
    isContentfulLoading: useSelector(selectIsContentLoading),
    isCouponsLoading: result.isLoading ?? false,
    isCouponsFetching: result.isFetching ?? false,
    coupons: result.data ?? [],
    dataUpdatedAt: result.dataUpdatedAt ?? 0,
    // A refetch would send a request even for a disabled query, hence the check. Without
    // cancelRefetch a request that is already running is joined instead of restarted.
    refresh: () => {
      if (result.isEnabled) void result.refetch?.({ cancelRefetch: false });
    },
  });
}

/** A list of coupons below its title, from the source that fits the user. */
export const CouponsComponent = ({ getCoupons, ...props }: Props & { getCoupons?: UseCoupons }) =>
  getCoupons ? <LoadedCoupons useCoupons={getCoupons} {...props} /> : null;

/**
 * A component of its own, because the source is a hook and may not be called conditionally:
 * without a source, this is simply not mounted.
 */
function LoadedCoupons({
  useCoupons,
  module,
  index = 0,
  updateModuleHeightsArray,
}: Props & { useCoupons: UseCoupons }) {
  const result = useCoupons(module) ?? {};
  const { data, isFetching, isError, isPaused, refetch } = result;
  // Coupons already on screen stay there while they are read again; placeholders appear only when
  // there is no data.
  const isLoading = !data && Boolean(result.isLoading || isFetching);
  // Loading comes first: an error with a new attempt under way shows placeholders, not the notice.
  const hasFailed = !data && !isLoading && Boolean(isError || isPaused);
  const areTapsIgnored = useTapsIgnored(result);
  const isLocalized = useSelector(selectIsLocalized);
  const isForEveryone = useTenantValue(
    'componentOptions.coupons.showOnlineCouponsNonLocalizedUsers',
    false,
  );

  // The guard has to come first, since the coupons may still belong to an earlier order. The store
  // popup needs both conditions; otherwise the coupon opens directly.
  function navigationCallback(coupon: Partial<Coupon>) {
    if (areTapsIgnored) return;
    if (!isLocalized && isForEveryone) {
      navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);
    } else {
      openCoupon(coupon, module);
    }
  }

  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    updateModuleHeightsArray?.(index, nativeEvent.layout.height || HEIGHT_UNTIL_MEASURED);

  const { layout = '', productBackgroundImage, backgroundStyle } = module;
  const isSingle = layout === flexibleLayoutType.SINGLE;
  // In the single layout the cards carry the template's colour themselves, so the box around them
  // takes the colours for no template.
  const { background, text } = moduleColors(isSingle ? null : backgroundStyle);
  const Layout = layouts[layout];
  // Holds for an empty array and also for a source that has nothing to report: no data, no loading
  // and no failure.
  const isEmpty = !isLoading && !hasFailed && !data?.length;
  return (
    <View
      style={[styles.box, isSingle && styles.single, { backgroundColor: background }]}
      onLayout={onLayout}
    >
      {isEmpty ? (
        <Text style={[styles.message, { color: text }, fontFamily()]}>
          {translate('noCouponsAvailableMessageRewards')}
        </Text>
      ) : (
        <>
          <FlexibleHeaderComponent headerData={module} layout={layout} textColor={text} />
          {hasFailed && (
            <View style={styles.failure}>
              <RetryNotice
                text={translate('couponsNotLoaded')}
                onRetry={() => void refetch?.({ cancelRefetch: false })}
                testID="btn-retryCoupons"
              />
            </View>
          )}
          {Layout && !hasFailed && (
            <Layout
              moduleData={data}
              isLoading={isLoading}
              navigationCallback={navigationCallback}
              productBackgroundImage={productBackgroundImage}
              backgroundStyle={backgroundStyle}
            />
          )}
        </>
      )}
    </View>
  );
}

/**
 * The single layout drops padding and gap, because its cards bring a padding of their own.
 */
const styles = StyleSheet.create({
  box: { paddingTop: 48, gap: 20 },
  single: { paddingTop: 0, gap: 0 },
  failure: { paddingHorizontal: 16, paddingBottom: 32 },
  message: {
    paddingHorizontal: 16,
    paddingTop: 24,
    paddingBottom: 48,
    fontSize: 20,
    lineHeight: 28,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
});
