/*
 * Lets the member subscribe to or unsubscribe from channels, and shows whether notifications are
 * allowed. The tenant's options decide which rows appear. Subscriptions are read and changed
 * through one hook, while the notification switch mirrors a permission and only leads to the
 * settings. Consent governs the whole panel: without it the rows are grey and cannot be used.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Switch } from '@/components/choices/Switch';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { renderCookieInlineMessage } from '@/features/profile';
import { openNotificationSettings } from '@/platform/notifications';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { Panel } from '../components/parts';
import { isSubscribed } from '../rules/subscriptions';
import { useNotificationPermission, useSubscriptions } from './useSubscriptions';

/**
 * The channel is what the subscription hook works with, the option names the tenant's setting that
 * shows the row, and the key gives both its text and its test ids. The const assertion keeps the
 * exact strings as types, so each option can index the settings.
 */
const rows = [
  { channel: 'marketing', option: 'showMarketingPreference', key: 'marketingCommunications' },
  { channel: 'email', option: 'showEmailPreference', key: 'emailMarketing' },
  { channel: 'sms', option: 'showSmsPreference', key: 'smsMarketing' },
] as const;

/** What the member hears of by e-mail, text message and notification. */
export function CommunicationPreferences({ say }: { say: (key: string) => void }) {
  const options = useTenant().componentOptions.app.accountSettings;
  // Until there is a state, the rows show their names without a link, as it is not yet known
  // whether to offer subscribing or unsubscribing. While a change is running all links are
  // disabled, not just the one that was pressed.
  const { state, hasFailed, isChanging, hasConsent, read, toggle } = useSubscriptions(say);
  const isNotificationEnabled = useNotificationPermission();
  // Set when the settings could not be opened, so the member is told in words where to go; a later
  // attempt that succeeds takes the hint away.
  const [needsDirections, setNeedsDirections] = useState(false);
  const tone = hasConsent ? 'black' : 'grey';

  return (
    <Panel
      title={translate('communicationPreferences')}
      titleTestID="txt-communicationPreferencesTitle"
    >
      <View style={!hasConsent && styles.inert}>
        {rows
          .filter(({ option }) => options[option])
          .map(({ channel, key }) => (
            <View key={channel} style={styles.row}>
              <Txt look="detail" tone={tone} testID={`txt-${key}Title`}>
                {translate(key)}
              </Txt>
              {state && (
                <TextLink
                  text={translate(isSubscribed(state, channel) ? 'unsubscribe' : 'subscribe')}
                  disabled={!hasConsent || isChanging}
                  onPress={() => toggle(channel)}
                  testID={`btn-${key}`}
                />
              )}
            </View>
          ))}
        {options.showNotificationPreference && (
          <View style={styles.row}>
            <Txt look="detail" tone={tone} testID="txt-pushNotificationsTitle">
              {translate('pushNotifications')}
            </Txt>
            <Switch
              selectionMode={isNotificationEnabled ? 1 : 2}
              toogleTextOn={translate('on')}
              toogleTextOff={translate('off')}
              onSelectSwitch={async () => {
                // Consent is checked here as well, since the style on the rows stops touches but
                // not, for example, a keyboard. The press does not flip the switch itself, which
                // goes on showing the permission.
                if (hasConsent) setNeedsDirections(!(await openNotificationSettings()));
              }}
            />
          </View>
        )}
      </View>
      {needsDirections && (
        <InlineAlertComponent type="warning" message={translate('notificationSettingsHint')} />
      )}
      {hasFailed && hasConsent && (
        <RetryNotice
          text={translate('subscriptionsNotLoaded')}
          onRetry={read}
          testID="btn-retrySubscriptions"
        />
      )}
      {renderCookieInlineMessage(hasConsent)}
    </Panel>
  );
}

/**
 * The inert style covers the rows only. The hint, the retry notice and the cookie message lie
 * outside that view and can still be pressed.
 */
const styles = StyleSheet.create({
  inert: { pointerEvents: 'none', opacity: 0.6 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
  },
});
