/*
 * Shows inline alerts, notices for content that failed to load, and toasts. The messages are
 * static samples, apart from the warning, which can be closed. The retry buttons have a handler
 * that does nothing, so the notices stay in view after a press.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { status } from '@/config/appConstants';
import { Images } from '@/theme/images';

import { InlineAlertComponent } from '../messages/InlineAlertComponent';
import { PageNotice } from '../messages/PageNotice';
import { RetryNotice } from '../messages/RetryNotice';
import { Toast } from '../messages/Toast';
import { Example, Section, Stage } from './Section';

const doNothing = () => undefined;

export function Messages() {
  // The alert does not hide itself: its close icon calls `hideAlert`, which sets this to false and
  // takes the alert out of the tree. Nothing sets it back, so the warning returns only when the
  // section is mounted anew.
  const [isWarned, setWarned] = useState(true);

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
    </Section>
  );
}

/**
 * Spaces the alerts and the toasts. The two notices stand in an example without this gap.
 */
const styles = StyleSheet.create({ column: { gap: 12 } });
