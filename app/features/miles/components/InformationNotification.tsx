/*
 * Shows the outcome of a card request as a coloured bar and removes it after five seconds.
 * `StatusNotice` reads the outcome from the store, draws it through `InformationNotification`, and
 * dispatches an empty outcome when its timer ends.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { LiveText } from '@/components/messages/LiveText';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { SharedUtils } from '@/utils/SharedUtils';

import { linkCardStatusMsg } from '../actions';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { Icon, layout } from './parts';

const NOTICE_MILLIS = 5000;

/** `msg` is a message of the service, a key, or a finished text. */
export function InformationNotification({ success, msg }: { success?: boolean; msg: string }) {
  // An undefined `success` looks like a failure.
  const backgroundColor = success ? colors.GREEN_VIEW_BACKGROUND : colors.ERROR_PINK_BACKGROUND;
  return (
    <View style={[layout.row, styles.box, { backgroundColor }]} testID="milesNotice">
      <Icon source={success ? Images.greenCheckbox : Images.yellowErrorExclametry} size={20} />
      <LiveText look="detail" style={styles.text}>
        {translate(SharedUtils.mapMessageInJP(msg))}
      </LiveText>
    </View>
  );
}

/** The outcome of the last request about a card. Each message goes after a while. */
export function StatusNotice({ onlyFailures = false }) {
  const dispatch = useDispatch();
  const { linkingStatus } = useSelector(selectMileage);
  useEffect(() => {
    // The empty outcome dispatched below stops here, so clearing does not start a new timer.
    if (!linkingStatus?.message) return;
    const timer = setTimeout(() => dispatch(linkCardStatusMsg({})), NOTICE_MILLIS);
    // A newer outcome cancels the old timer and gets its full five seconds. Unmounting cancels it
    // too, which leaves the message in the store.
    return () => clearTimeout(timer);
  }, [linkingStatus, dispatch]);

  // Hiding a success does not stop the effect above, so that message still expires unseen.
  if (!linkingStatus?.message || (onlyFailures && linkingStatus.success)) return null;
  return <InformationNotification success={linkingStatus.success} msg={linkingStatus.message} />;
}

const styles = StyleSheet.create({
  box: { alignSelf: 'stretch', gap: 10, padding: 12, borderRadius: 4 },
  text: { flex: 1 },
});
