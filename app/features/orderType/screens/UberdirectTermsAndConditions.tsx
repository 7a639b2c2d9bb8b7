import { useState } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynImage } from '@/components/pictures/VynImage';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { bodyText, headingText, looks, strongText } from '../components/looks';
import type { CourierTerms } from './useCourierTerms';

const Picture = ({ uri, width, height }: { uri?: string; width: number; height: number }) =>
  uri ? (
    <VynImage
      source={{ uri }}
      style={{ width, height }}
      svgWidth={width}
      svgHeight={height}
      resizeMode="contain"
      {...hiddenFromReaders}
    />
  ) : null;

/** What a customer agrees to whose order a courier service brings, on two cards. */
export function UberdirectTermsAndConditions({ route }: ScreenProps<CourierTerms | undefined>) {
  const terms = route.params ?? {};
  const [showsMore, setShowsMore] = useState(false);
  const [heading, body] = [
    [headingText(), looks.centred],
    [bodyText(), looks.centred],
  ];
  return (
    <SafeAreaView style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          {showsMore ? (
            <>
              <Text style={heading} role="heading" testID="second-main-headline-text">
                {terms.secondMainHeadline}
              </Text>
              <Picture uri={terms.deliveryVendorLogoSource} width={200} height={50} />
              <Text style={[strongText(), looks.centred]}>{terms.thirdTitle}</Text>
              <Text style={body}>{terms.subTitle}</Text>
            </>
          ) : (
            <>
              <Picture uri={terms.mainImageSource} width={130} height={100} />
              <Text style={heading} role="heading">
                {terms.firstHeadline}
              </Text>
              <Text style={[strongText(), looks.centred, appStyles.red_font]}>
                {terms.secondHeadline}
              </Text>
              <Text style={[heading, appStyles.red_font]}>{terms.thirdHeadline}</Text>
              <Text style={body}>{terms.description}</Text>
              <TouchableOpacity
                accessibilityRole="button"
                onPress={() => setShowsMore(true)}
                style={styles.more}
                testID="moreInfo-btn"
              >
                <Text style={[body, styles.link]}>{terms.moreInfoLink}</Text>
              </TouchableOpacity>
            </>
          )}
          <ActionButton
            text={terms.closeButtonText || translate('close')}
            onPress={() => navigation.navigateBack()}
            isMain
            style={styles.close}
            testID="close-btn"
          />
        </View>
      </ScrollView>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.CHARCOAL_GRAY },
  content: { flexGrow: 1, justifyContent: 'center', padding: 24 },
  card: {
    alignItems: 'center',
    gap: 8,
    padding: 24,
    borderRadius: 8,
    backgroundColor: colors.WHITE,
  },
  more: { minHeight: 44, justifyContent: 'center' },
  link: { textDecorationLine: 'underline' },
  close: { alignSelf: 'stretch', marginTop: 8 },
});
