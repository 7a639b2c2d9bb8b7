import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { RetryNotice } from '@/components/messages/RetryNotice';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { leavesNoMap } from './webMap/messages';

interface Props {
  /** Draws the map and gives it the handler of its errors. */
  children: (onError: (error: unknown) => void) => ReactNode;
}

/** The space for a map. If the map does not load, it offers another try. */
export function MapFrame({ children }: Props) {
  const [attempt, setAttempt] = useState(0);
  const [failedAttempt, setFailedAttempt] = useState<number>();
  return (
    <View style={styles.frame}>
      <Fragment key={attempt}>
        {children((error) => leavesNoMap(error) && setFailedAttempt(attempt))}
      </Fragment>
      {failedAttempt === attempt && (
        <View style={styles.notice}>
          <RetryNotice
            text={translate('mapNotLoaded')}
            onRetry={() => setAttempt(attempt + 1)}
            testID="btn-retryMap"
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1 },
  notice: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    padding: 20,
    backgroundColor: colors.WHITE,
  },
});
