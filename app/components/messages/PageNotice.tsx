/*
 * Fills a page with a picture, a title, an explanation and up to two buttons, and has the words
 * announced when they appear or change. Each button is drawn only if its callback is passed, so
 * the caller decides which ways out there are; without both, the notice is picture and text alone.
 */
import { Platform, StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import type { Drawing } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders } from '../accessibility';
import { ActionButton } from '../buttons/ActionButton';
import { VynImage } from '../pictures/VynImage';
import { Txt } from '../texts/Txt';
import { useAnnouncement } from './useAnnouncement';

interface Props {
  /**
   * Decorative: it is hidden from screen readers, so title and text must say everything.
   */
  picture: Drawing;
  title: string;
  /**
   * Off the web it is joined to the title in one announcement, so a change of either has both said
   * again.
   */
  text: string;
  /** Offers another try. */
  onRetry?: () => void;
  retryTestID?: string;
  /** Offers the home page, where another try may not help. */
  onLeave?: () => void;
}

/** Replaces a page that has nothing to show, and says why. */
export function PageNotice(props: Props) {
  const { picture, title, text, onRetry, retryTestID = 'btn-retry', onLeave } = props;
  // Browsers say the title by themselves: it takes the focus.
  useAnnouncement(Platform.OS === 'web' ? text : `${title}\n${text}`);
  return (
    <View style={styles.page}>
      <VynImage source={picture} isSvgImage {...hiddenFromReaders} />
      <Txt look="title" isCentred>
        {title}
      </Txt>
      <Txt look="firm" tone="grey" isCentred style={styles.text}>
        {text}
      </Txt>
      {onRetry && (
        <ActionButton
          text={translate('retry')}
          onPress={onRetry}
          isMain
          style={styles.button}
          testID={retryTestID}
        />
      )}
      {onLeave && (
        <ActionButton
          text={translate('takeMeHome')}
          onPress={onLeave}
          style={styles.button}
          testID="btn-takeMeHome"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 32,
    gap: 12,
    backgroundColor: colors.WHITE,
  },
  text: { maxWidth: 320 },
  button: { marginTop: 12, paddingHorizontal: 40 },
});
