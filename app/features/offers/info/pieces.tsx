/*
 * Stateless building blocks for pages made of touts: a title bar, a loading sign, a notice for a
 * failed load and a tout with a fixed look. The caller decides which of them to draw and supplies
 * the handlers.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import FlexibleToutComponent, {
  type FlexibleToutProps,
} from '@/content/flexible/tout/FlexibleToutComponent';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

/**
 * Without `onBack` there is no button. The button lies over the bar and ends at 4 + 48 = 52,
 * within the side padding of 56, so a long title cannot run beneath it and the title stays centred
 * either way.
 */
export const TitleBar = ({ title, onBack }: { title: string; onBack?: () => void }) => (
  <View style={styles.bar}>
    <Txt look="heading" aria-level={1} isCentred>
      {title}
    </Txt>
    {onBack && (
      <Pressable
        role="button"
        aria-label={translate('goBack')}
        onPress={onBack}
        style={styles.back}
        testID="btn-Back"
      >
        <VynImage source={Images.backButtonBlack} {...hiddenFromReaders} />
      </Pressable>
    )}
  </View>
);

export const Spinner = () => (
  <ActivityIndicator
    size="large"
    color={colors.RED}
    style={styles.spinner}
    testID="ActivityIndicator"
    aria-label={translate('loading')}
  />
);

export const PageNotLoaded = ({ onRetry }: { onRetry: () => void }) => (
  <View style={styles.notice}>
    <RetryNotice
      text={translate('rewardsPageNotLoaded')}
      onRetry={onRetry}
      testID="btn-retryPage"
    />
  </View>
);

/**
 * The props are spread last, so a caller can still override `centered` and `pictogramFixedSizes`.
 */
export const CentredTout = (props: FlexibleToutProps) => (
  <FlexibleToutComponent centered pictogramFixedSizes {...props} />
);

const styles = StyleSheet.create({
  bar: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: 56,
    borderBottomWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
  back: {
    position: 'absolute',
    left: 4,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
  spinner: { flexGrow: 1, padding: 64 },
  notice: { padding: 20 },
});
