import { useFocusEffect } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useCallback, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import {
  type ReorderRecord,
  VynReorderBackButton,
  VynReorderCloseButton,
} from '@/components/header';
import { onHardwareBack } from '@/platform/hardwareBack';
import { popUpNavigation as routes, tabNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { selectDisposition, selectSelectedDisposition } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { appStyles } from '@/theme/appStyles';
import { translate } from '@/utils/language/translation';

import { blank, type HeaderOptions, headerOptions, usualHeader } from './headerOptions';
import { useLowerEdge } from './lowerEdge';
import * as headers from './PopNavigatorUtil';
import type { ScreenName } from './screenNames';
import { screenOf } from './screenOf';
import { selectFollowedOrder } from './surroundings';

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();

/** What the caller of a pop-up says about its header and the way out. */
interface HeaderParams {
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
}

interface PopUpParams {
  screen?: string;
  params?: HeaderParams;
  /** Where the stack begins when it is created. */
  initialRoute?: string;
  orderType?: string;
}

type Options = HeaderOptions | ((props: { route: { params?: object } }) => HeaderOptions);

/** All pop-ups with their headers, which follow the parameters of the newest call. */
function usePopUps(params: HeaderParams): [ScreenName, Options?][] {
  const dispatch = useDispatch();
  const { reset = false, disableBackButton = false, redirectToCheckout = false } = params;
  const selectedDisposition = useSelector(selectSelectedDisposition);
  const disposition = useSelector(selectDisposition);
  const order = useSelector(selectFollowedOrder);
  // The screen that the flow was opened from.
  const target = useSelector((state: RootState) => state.appStateReducer.screenName) ?? '';
  const isReview = useTenantValue('configTenantFlag', false);
  const followsOrder = useTenantValue('componentOptions.app.global.enableTrackOrderForDITA', false);
  const service = (followsOrder && order?.service) || disposition;

  // Stays as long as the stack does, even when the order's record changes.
  const [hasCouponFailed, setCouponFailed] = useState(false);
  if (order?.isWicodeFinaliseFailed && !hasCouponFailed) setCouponFailed(true);

  const storeTitle = headers.getStoreSearchTitleFromDispositionType(selectedDisposition);
  const addressTitle = headers.getAddressFormTitle(params.id);
  const scheduleTitle = headers.getScheduleTitleForChanged(
    params.isChanged,
    params.isConfirmSettings,
  );
  const noHeader = headers.getAddNewCardScreenOptions();
  const receipt = headers.getPostOrderViewMoreScreenOptions(target);
  const storeHeader = headers.getStoreSelectionScreenOptions;

  return [
    [
      routes.ModalSelectOrderType,
      headers.getSelectOrderTypeScreenOptions(translate('startYourOrder'), target),
    ],
    [routes.ModalStoreSelection, storeHeader(storeTitle, target)],
    [routes.ModalStoreDetailsAU, storeHeader(translate('vynRestaraunt'), target)],
    [routes.ModalDeliveryAddressSearch, storeHeader(storeTitle, target)],
    [
      routes.ModalScheduledDelivery,
      headers.getScheduledDeliveryScreenOptions({
        scheduleTitle,
        reset,
        screenName: target,
        redirectToCheckout,
      }),
    ],
    [
      routes.ModalAccountSettings,
      headers.getAccountSettingsScreenOptions(translate('accoundSetting'), reset, target),
    ],
    [
      routes.ModelFavouriteMenu,
      headers.getFavouriteMenuScreenOptions(translate('favouriteMenuTitle')),
    ],
    [routes.ModalProductFilterMenu, noHeader],
    [routes.ModalProductListing, noHeader],
    [routes.StoreSearchResultsFilterComponent],
    [routes.ModalAddressForm, headers.getAddressFormScreenOptions(addressTitle)],
    [routes.ModalAddressFormAu, headers.getAddressFormScreenOptions(addressTitle)],
    [
      routes.ModalProductFilterSearch,
      headers.getProdFilterSearchScreenOptions(translate('searchAndFilter')),
    ],
    [routes.ModalPriceChangeConfirm, headers.getPriceChangeConfirmScreenOptions()],
    [
      routes.ModalCartOffersAndDeals,
      headers.getCartOffersDealsScreenOptions(translate('cartOffersAndDeals'), target),
    ],
    [routes.ModalProductNotAvailabeComponent, headers.getPriceChangeConfirmScreenOptions()],
    [routes.ModalSignedOutComponent, headers.getSignedOutScreenOptions()],
    [routes.ModalPostOrderLoading, headers.getPostOrderLoadingScreenOptions(isReview)],
    [
      routes.ModalPostOrderSummary,
      headers.getPostProcessinSummaryTakeAwayScreenOptions(params.goBack, service),
    ],
    [routes.ModalPostOrderSummaryCatering, headers.getPostProcessinSummaryCateringScreenOptions()],
    [routes.ModalPostOrderCollectionSummary, headers.getPostProcessinSummaryInStoreScreenOptions()],
    [routes.ModalPostOrderViewMore, receipt],
    [routes.ModalOrderReceipt, receipt],
    [
      routes.ModalDeliveryTracking,
      headers.getDeliveryTrackingOptions(params.postOrderTracking ?? tabNavigation.Home),
    ],
    [routes.ModalPostOrderError, headers.getPostOrderErrorScreenOptions(target, hasCouponFailed)],
    [routes.ModalOrderHistory, headers.getOrderHistoryScreenOptions()],
    [routes.ModalMyPaymentMethods, headers.getMyPaymentMethodsScreenOptions()],
    [routes.ModalAddNewCard, noHeader],
    [routes.ModalCardValidationProcessing, headers.getCardValidationScreenOptions()],
    [
      routes.ModalMultiTrackOrder,
      headers.getDeliveryTrackingOptionsForMultiTracking(undefined, translate('yourorders')),
    ],
    [routes.ModalTwoFactorAuth, headers.getTwoFactorAuthScreenOptions()],
    [
      routes.ModalQuickReOrder,
      quickReorderHeader({ dispatch, navigateTo: target, disposition }, isReview),
    ],
    [
      routes.productListModal,
      headers.getHeaderProductListModal(
        params.promoTitle ?? '',
        disableBackButton,
        params.closeCallback,
      ),
    ],
    [
      routes.nutritionAllergen,
      headers.getHeaderWithCloseButton(translate('nutrition_allergen'), true),
    ],
    [routes.DynamicMenuModal, noHeader],
    [routes.LanguageList, headers.getHeaderWithBackButton(translate('changeLanguage'))],
    [routes.RewardsActionModal, ({ route }) => headers.getHeaderRewardsActionModal(route)],
    [
      routes.TimeFinderModal,
      headers.getTimeFinderModalScreenSettings({
        title: translate('specialEventTimeFinderModal'),
      }),
    ],
    [routes.UberDriectTermsAndConditionsModal, noHeader],
  ];
}

const quickReorderHeader = (record: ReorderRecord, isReview: boolean): HeaderOptions =>
  headerOptions(
    {
      title: translate(isReview ? 'reviewOrder' : 'quickReorder'),
      left: isReview ? () => <VynReorderBackButton {...record} /> : blank,
      right: () => <VynReorderCloseButton {...record} />,
    },
    { headerStyle: { ...appStyles.popup_header } as HeaderOptions['headerStyle'] },
  );

/**
 * The phone's back button follows the pop-up's own rules, but only while a pop-up is in front.
 * Standing before the stack it is asked last, after the screens that listen themselves.
 */
function HardwareBack({ reset = false, disableBackButton = false }: HeaderParams) {
  const dispatch = useDispatch();
  useFocusEffect(
    useCallback(() => {
      const subscription = onHardwareBack(
        headers.eventOnBackPress(disableBackButton, reset, dispatch),
      );
      return () => headers.shouldRemoveBackHandler(subscription);
    }, [disableBackButton, reset, dispatch]),
  );
  return null;
}

/** The stack of everything that opens on top of the tabs. */
export default function PopUpStackScreens({
  route,
}: Partial<ScreenProps<PopUpParams | undefined>>) {
  const { params = {}, initialRoute } = route?.params ?? {};
  const popUps = usePopUps(params);
  const lowerEdge = useLowerEdge();

  const [first] = useState(
    () => popUps.find(([name]) => name === initialRoute)?.[0] ?? routes.ModalSelectOrderType,
  );
  return (
    <>
      <HardwareBack reset={params.reset} disableBackButton={params.disableBackButton} />
      <Stack.Navigator
        initialRouteName={first}
        screenOptions={(page) => ({ ...usualHeader(page), ...lowerEdge(page.route) })}
      >
        {popUps.map(([name, options]) => (
          <Stack.Screen key={name} name={name} component={screenOf(name)} options={options} />
        ))}
      </Stack.Navigator>
    </>
  );
}
