/*
 * Draws a heading, an info button and a subtitle, and repeats the subtitle in a bubble between
 * them while the button is switched on. The open state is local and starts closed, so it is lost
 * when the component unmounts.
 */
import { useState } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular, fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  title: string;
  subtitle: string;
  /**
   * Turns the title and subtitle white and puts a white disc behind the icon. The bubble has its
   * own background and stays the same.
   */
  isOnDark?: boolean;
}

/** A title with an info button, which shows the subtitle in a bubble. */
export function KioskTitle({ title, subtitle, isOnDark = false }: Props) {
  const [isTipOpen, setTipOpen] = useState(false);
  // This is false on a light page, which style arrays skip. It stands last in them because a later
  // colour wins.
  const ink = isOnDark && styles.light;
  return (
    <View>
      <View style={styles.row}>
        <Text style={[appStyles.h3, fontFamily(), styles.title, ink]} role="heading">
          {title}
        </Text>
        <TouchableOpacity
          onPress={() => setTipOpen(!isTipOpen)}
          accessibilityRole="button"
          accessibilityLabel={translate('moreInformation')}
          {...stateForReaders({ expanded: isTipOpen })}
          style={styles.info}
          testID="btn-kioskInfo"
        >
          <View style={isOnDark && styles.disc}>
            <VynImage source={Images.info} isSvgImage svgWidth={20} svgHeight={20} />
          </View>
        </TouchableOpacity>
      </View>
      {isTipOpen && <Text style={[styles.tip, BrandSansRegular()]}>{subtitle}</Text>}
      <Text style={[styles.subtitle, BrandSansRegular(), ink]}>{subtitle}</Text>
    </View>
  );
}

/**
 * The title may shrink, so a long one wraps and leaves the button its 44 points for a finger. The
 * disc is 20 for the icon plus 2 of padding on each side, so a radius of 12 makes it round.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flexShrink: 1,
    fontSize: 26,
    lineHeight: 32,
    textAlign: 'left',
    color: colors.BRAND_BLACK,
  },
  info: { minWidth: 44, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  disc: { borderRadius: 12, padding: 2, backgroundColor: colors.WHITE },
  tip: {
    alignSelf: 'flex-start',
    marginBottom: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 20,
    color: colors.WHITE,
    backgroundColor: colors.DARK_GRAY,
  },
  subtitle: { fontSize: 16, lineHeight: 24, color: colors.DARK_GRAY },
  light: { color: colors.WHITE },
});
