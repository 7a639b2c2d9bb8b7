/*
 * Draws the forced update prompt as a modal over the app, with texts, pictures and shop address
 * from the CMS. The content hook supplies everything, and without a shop address nothing is drawn.
 * Pressing the button opens the shop but neither closes the modal nor dispatches anything, so no
 * version is noted as seen. LazyComponent also passes a next version, which this prompt doesn't
 * use.
 */
import { Linking, ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';

import { VynButton } from '@/components/buttons/VynButton';
import { ModalWindow } from '@/components/modals/ModalWindow';
import { ContentfulImage } from '@/components/pictures/ContentfulImage';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { toPlainText } from '@/domain/flexibleContent/richText';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily } from '@/theme/fonts';
import { scaledHeight, scaledWidth } from '@/theme/scale';

import { WayToOrder } from '../WayToOrder';
import { useContentfulAppUpdate } from './useContentfulAppUpdate';

/**
 * Serves two purposes: it answers a request to close the modal, such as Android's back button, by
 * doing nothing, and it swallows the rejection when the shop can't be opened.
 */
const stay = () => undefined;

/** Covers the app until a newer version is installed. It can't be closed. */
export function MajorUpdateComponent() {
  const content = useContentfulAppUpdate('major');
  // The description is an empty object while the entry is missing, so reading its texts can't
  // throw.
  const { updateUrl, updateDescription } = content;
  // The address is empty while the entry loads, when the request fails and when the CMS has none
  // for this platform. A modal drawn then would block the app with a button that leads nowhere.
  if (!updateUrl) return null;

  // The modal brings its own safe-area provider, and the initial metrics let that provider draw
  // its children at once instead of waiting for a first measurement. The background picture stands
  // after the scroll view, not inside it, so it stays in place while the texts scroll. If opening
  // the shop fails, the prompt remains and the button can be pressed again.
  return (
    <ModalWindow
      animationType="slide"
      onRequestClose={stay}
      accessibilityLabel={updateDescription.shortText}
      testID="major-update-modal"
      {...replayPrivacy('fs-unmask')}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <SafeAreaView style={styles.page}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
            <View style={styles.icon}>
              <ContentfulImage
                imageUrl={content.updateIconUrl}
                width="72"
                height="72"
                styles={styles.iconSize}
                alt={content.updateIconAltTxt}
                testID="update-icon"
              />
            </View>
            <View style={styles.texts}>
              <Text style={[styles.subtitle, fontFamily()]} testID="subtitle">
                {updateDescription.shortText}
              </Text>
              <Text style={[styles.title, fontFamily()]} testID="title" accessibilityRole="header">
                {updateDescription.longText}
              </Text>
              <Txt tone="white" isCentred style={styles.description} testID="description">
                {updateDescription.richText && toPlainText(updateDescription.richText)}
              </Txt>
              <VynButton
                buttonText={content.updateBtnLabel}
                onPress={() => void Linking.openURL(updateUrl).catch(stay)}
                customButtonStyles={[appStyles.blackButton, styles.button]}
                textStyle={[styles.label, appStyles.btnTextWhite, brandSansMedium()]}
                testID="btn-update"
              />
              <WayToOrder />
            </View>
          </ScrollView>
          <ContentfulImage
            imageUrl={content.backgroundImageUrl}
            styles={styles.background}
            alt={content.backgroundImageAltTxt}
            testID="img-background"
          />
        </SafeAreaView>
      </SafeAreaProvider>
    </ModalWindow>
  );
}

/**
 * The growth factors of `icon` and `texts` add up to 0.9, so they share out less than the whole
 * free height: of 100 spare points the icon's box gets 50, the texts get 40 and 10 stay empty
 * below. The icon sits at the end of its box, which puts its 50 points above it. `flexGrow` on
 * `content` makes this work, as it stretches short content to the height of the scroll view.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: colors.RED },
  // A browser's focus begins here. Its outline would suggest that the area can be pressed.
  scroll: { alignSelf: 'stretch', outlineStyle: 'solid', outlineWidth: 0 },
  content: { flexGrow: 1, alignItems: 'center', paddingHorizontal: 16, paddingBottom: 24 },
  icon: { flexGrow: 0.5, justifyContent: 'flex-end', paddingTop: 16, paddingBottom: 12 },
  iconSize: { width: 72, height: 72, resizeMode: 'contain' },
  texts: { flexGrow: 0.4, alignItems: 'center', gap: scaledHeight(14) },
  subtitle: {
    color: colors.WHITE,
    fontSize: 16,
    lineHeight: 20,
    letterSpacing: 2,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  title: {
    maxWidth: scaledWidth(300),
    color: colors.WHITE,
    fontSize: 36,
    lineHeight: 40,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  description: {
    maxWidth: scaledWidth(300),
    fontSize: 17,
    lineHeight: 26,
  },
  button: { minWidth: scaledWidth(220), paddingHorizontal: 20, marginTop: scaledHeight(8) },
  label: { fontSize: 15, lineHeight: 24 },
  // It gives way to the texts before these have to scroll.
  background: {
    flexShrink: 1000,
    width: 260,
    height: 240,
    marginBottom: 24,
    resizeMode: 'contain',
  },
});
