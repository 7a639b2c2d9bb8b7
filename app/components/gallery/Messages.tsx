import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { status } from '@/config/appConstants';
import { appStyles } from '@/theme/appStyles';
import { Images } from '@/theme/images';

import { VynButton } from '../buttons/VynButton';
import { PdpToast, PdpToastWithLink, PdpToastWithoutModal } from '../messages/errorToasts';
import { InlineAlertComponent } from '../messages/InlineAlertComponent';
import { PageNotice } from '../messages/PageNotice';
import { RetryNotice } from '../messages/RetryNotice';
import { Toast } from '../messages/Toast';
import { Example, Section, Stage } from './Section';

const doNothing = () => undefined;

export function Messages() {
  const [isWarned, setWarned] = useState(true);
  const [isLinkShown, setLinkShown] = useState(false);
  const hideLink = () => setLinkShown(false);

  return (
    <Section id="messages" title="Messages">
      <Example name="Inline alerts" style={styles.column}>
        <InlineAlertComponent type={status.success} message="Your meal is covered." />
        {isWarned && (
          <InlineAlertComponent
            type={status.warning}
            message="Saved addresses may lie outside the delivery area of this store."
            showCloseIcon
            hideAlert={() => setWarned(false)}
          />
        )}
        <InlineAlertComponent type={status.error} message="This code is not valid." />
      </Example>
      <Example name="Not loaded: a part of the page, or all of it">
        <RetryNotice
          text="Your favourites could not be loaded."
          onRetry={doNothing}
          testID="btn-retryPart"
        />
        <PageNotice
          picture={Images.noInternetConnection}
          title="This page could not be loaded"
          text="Check your connection and try again."
          onRetry={doNothing}
        />
      </Example>
      <Example name="Toast, with and without an icon" style={styles.column}>
        <Stage height={90}>
          <Toast message="Your card was removed." />
        </Stage>
        <Stage height={90}>
          <Toast
            message="The status of your order has changed: it is on its way to you."
            shouldShowIcon={false}
          />
        </Stage>
      </Example>
      <Example name="Limit reached, floating and in place" style={styles.column}>
        <Stage height={110}>
          <PdpToast toastMessage="You can choose up to 3 sauces." containerStyle={styles.low} />
        </Stage>
        <PdpToastWithoutModal toastMessage="Choose a store to see the price." />
        <PdpToastWithoutModal
          toastMessage="This product is sold out today."
          showProductUnavailableToast
        />
      </Example>
      <Example name="Unsaved selections">
        <VynButton
          buttonText="Leave the product"
          onPress={() => setLinkShown(true)}
          customButtonStyles={appStyles.whiteButton}
          testID="btn-unsaved"
        />
        <PdpToastWithLink
          showToast={isLinkShown}
          onDismiss={hideLink}
          onCancelSelections={hideLink}
        />
      </Example>
    </Section>
  );
}

const styles = StyleSheet.create({ column: { gap: 12 }, low: { bottom: 20 } });
