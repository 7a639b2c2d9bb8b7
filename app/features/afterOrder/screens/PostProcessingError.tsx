/*
 * Tells the customer that an order or payment has failed, in words that come with the route, and
 * offers one button to move on. It logs the failure when it opens and dispatches resetPostOrder
 * when it goes away. A refused coupon, read from the store, replaces the caller's subtitle. The
 * header is built from the route as well, either bare or with a cross on the right.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynHeaderTitle } from '@/components/header';
import { getLeftCrossIcon } from '@/components/header/sideElements';
import { LiveText } from '@/components/messages/LiveText';
import { Txt } from '@/components/texts/Txt';
import { sharedConstants } from '@/config/sharedConstants';
import { type ErrorPageParams, navigateToCartPage, resetPostOrder } from '@/features/orders';
import type { ScreenProps } from '@/routes/screen';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Picture, wide } from '../components/layout';
import { useCustomerRefresh } from '../pageData';

/**
 * Given to the header as a side element, it draws nothing, which also takes away the navigator's
 * own back button.
 */
const nothing = () => null;

/** Says that an order or a payment has failed, in its caller's words. */
export function PostProcessingError({
  route,
  navigation,
}: ScreenProps<ErrorPageParams | undefined>) {
  // Without a navigateToBack from the caller the button leads to the cart. The title and subtitle
  // have no fallback.
  const {
    errorTitle,
    errorSubTitle,
    buttonText,
    navigateToBack = navigateToCartPage,
  } = route.params ?? {};
  const { headerKey, isHeaderBare } = route.params ?? {};
  const dispatch = useDispatch();
  const isCouponRefused = useSelector(
    ({ postOrderReducer }: RootState) => postOrderReducer.orderAccepted.isWicodeFinaliseFailed,
  );
  // Remembers the refusal for as long as the page is mounted, so the coupon message stays even if
  // the flag in the store is cleared.
  const [hasCouponFailed, setCouponFailed] = useState(false);
  // Setting state during render is allowed here because the second test stops it after one pass;
  // without that test React would render in a loop.
  if (isCouponRefused && !hasCouponFailed) setCouponFailed(true);
  useCustomerRefresh();

  // The reset sits in the cleanup, so it runs on leaving the page and not while the failure is
  // still being shown.
  useEffect(() => {
    logEvent('transactionFail', {
      '%eventType%': EventType.Other,
      '%errorMessage%': sharedConstants.posFailed,
    });
    return () => void dispatch(resetPostOrder());
  }, [dispatch]);

  useEffect(() => {
    // Without a headerKey nothing is spread in, and the title the navigator already has stays.
    navigation.setOptions({
      ...(headerKey && {
        headerTitle: () => <VynHeaderTitle headerTitle={translate(headerKey)} />,
      }),
      ...(isHeaderBare && { headerLeft: nothing }),
      headerRight: isHeaderBare ? nothing : getLeftCrossIcon,
    });
  }, [navigation, headerKey, isHeaderBare]);

  // The button text falls back only for null or undefined. The press handler is wrapped so that
  // navigateToBack is called without the press event as an argument.
  return (
    <View style={styles.page}>
      <Picture drawing={Images.postOrderError} />
      <Txt look="title" isCentred>
        {errorTitle}
      </Txt>
      <LiveText tone="grey" isCentred role="alert">
        {hasCouponFailed ? translate('postOrderCouponFailure') : errorSubTitle}
      </LiveText>
      <ActionButton
        text={buttonText ?? translate('backToCart')}
        onPress={() => navigateToBack()}
        isMain
        style={wide}
        testID="btn-backToCart"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    backgroundColor: colors.WHITE,
  },
});
