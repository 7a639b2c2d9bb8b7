/*
 * Supplies three separate pieces of the checkout screen: its header, the member's personal details
 * and the order summary. The header and the summary are steered by their props alone, while the
 * details are read from the store. Editing and going back to the cart leave through the navigation
 * service, so neither needs a callback from the screen.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useSelector } from 'react-redux';

import { ContentLoader } from '@/components/loading/ContentLoader';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { SectionHeading } from '@/components/page/SectionHeading';
import { BrandMark } from '@/components/pictures/BrandMark';
import { Icon } from '@/components/pictures/Icon';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { PostOrderItemSummary } from '@/features/afterOrder';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { fullNameOf } from '../rules/contact';
import { selectMember } from '../selectors';
import { Block, BlockLink, looks } from './parts';

/**
 * An empty errorMessage means there is no error, and the alert with its wrapper is then left out.
 */
export const CheckoutHeader = ({ errorMessage }: { errorMessage: string }) => (
  <>
    <View style={[looks.row, styles.header]}>
      <BrandMark />
      <View style={styles.title}>
        <SectionHeading title={translate('checkout')} testID="txt-checkout" />
      </View>
      <View style={[looks.row, styles.secure]}>
        <Icon source={Images.checkoutLock} size={14} />
        <Txt look="small" tone="grey" testID="txt-secureCheckout">
          {translate('secureCheckout')}
        </Txt>
      </View>
    </View>
    {errorMessage !== '' && (
      <View testID="view-checkoutError">
        <InlineAlertComponent type="error" message={errorMessage} />
      </View>
    )}
  </>
);

export function CheckoutPersonalInfo() {
  // shallowEqual compares the member field by field, so a new object with the same values does not
  // cause another render.
  const member = useSelector(selectMember, shallowEqual);
  const edit = () =>
    navigation.navigateToPopup(popUpNavigation.ModalAccountSettings, {
      isPersonalInfo: true,
      redirectToAccountPage: true,
    });
  // The privacy props sit on the whole row, so that label and value are covered together for
  // session replay. A new row built here gets the same treatment.
  const row = (label: string, value: string, testID: string) => (
    <View style={looks.row} {...replayPrivacy('fs-mask')}>
      <Txt look="detail" tone="grey" style={styles.label}>
        {label}
      </Txt>
      <Txt look="detail" style={looks.fill} testID={testID}>
        {value}
      </Txt>
    </View>
  );
  return (
    <Block
      title={translate('personalInfo')}
      titleTestID="txt-personalInfo"
      action={<BlockLink text={translate('edit')} onPress={edit} testID="btn-personalInfoEdit" />}
    >
      {row(translate('name'), fullNameOf(member), 'txt-personalInfoName')}
      {row(translate('optionalEmailAddress'), member.email, 'txt-personalInfoEmail')}
      {row(translate('mobileNumber'), member.phoneNumber, 'txt-personalInfoPhone')}
    </Block>
  );
}

const openCart = () => navigation.navigate(tabNavigation.Cart);

/**
 * The props describe three states that can overlap; the component settles which of them wins.
 */
interface PriceProps {
  orderData: ComponentProps<typeof PostOrderItemSummary>['data'];
  /**
   * Has no effect while there is a problem to show.
   */
  showLoader: boolean;
  /** Why there is no order to show. */
  problem?: string;
  /** Only a change of the basket helps. */
  isAboutBasket?: boolean;
  /**
   * Called from the notice only when the problem is not about the basket; otherwise the button
   * opens the cart instead.
   */
  onRetry: () => void;
}

/**
 * A problem comes before the loader, and the loader before the summary. With a problem set and
 * showLoader true, the notice stays in place during a new attempt until the caller clears the
 * problem. An empty string counts as no problem.
 */
export const CheckoutPriceComponent = ({
  orderData,
  showLoader,
  problem,
  isAboutBasket = false,
  onRetry,
}: PriceProps) => (
  <View style={styles.summary} testID="view-orderSummary">
    <SectionHeading title={translate('orderSummary')} testID="txt-orderSummaryTitle" />
    {problem ? (
      <RetryNotice
        text={problem}
        {...(isAboutBasket
          ? { buttonText: translate('backToCart'), onRetry: openCart }
          : { onRetry })}
        testID="btn-retryOrder"
      />
    ) : showLoader ? (
      <ContentLoader loaderCount={1} barCount={6} barHeight={150} />
    ) : (
      <PostOrderItemSummary data={orderData} isFromCheckout />
    )}
  </View>
);

/**
 * The title starts from 110 and grows into the free space; when the row is too narrow for all
 * three parts, the header wraps instead of squeezing them.
 */
const styles = StyleSheet.create({
  header: { flexWrap: 'wrap', gap: 10 },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  secure: { gap: 6 },
  label: { width: '40%' },
  summary: { gap: 12, paddingVertical: 4 },
});
