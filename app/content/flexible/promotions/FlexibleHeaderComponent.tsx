/*
 * Draws the title, the description and the pictogram of a promotion list in one row and leaves out
 * those that are missing. The single layout has a look of its own, with smaller, centred texts in
 * black.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { flexibleLayoutType } from '@/config/appConstants/content';
import type { PromotionListModule } from '@/domain/flexibleContent/models';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { scaledWidth } from '@/theme/scale';

import { FlexiblePictogram } from '../FlexiblePictogram';
import { getContentImageUrl } from '../getContentImageUrl';
import { isSvgImage } from '../isSvgImage';

interface Props {
  headerData?: Partial<PromotionListModule>;
  layout?: string;
  textColor?: string;
}

/** What a promotion list is about. */
export function FlexibleHeaderComponent({ headerData = {}, layout = '', textColor }: Props) {
  const { title, plainTextDescription, pictogram } = headerData;
  const isSingle = layout === flexibleLayoutType.SINGLE;
  // The single layout ignores the colour it is given, as its header does not stand on a template
  // background.
  const color = isSingle ? colors.BRAND_BLACK : textColor;
  // A missing pictogram and one without an address both end as an empty string, so one check below
  // covers them.
  const picture = pictogram ? getContentImageUrl(pictogram) : '';
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        {title ? (
          <Text
            style={[styles.title, isSingle && styles.singleTitle, { color }, fontFamily()]}
            accessibilityRole="header"
            aria-level={2}
          >
            {title}
          </Text>
        ) : null}
        {plainTextDescription ? (
          <Txt style={[isSingle && styles.singleDescription, { color }]}>
            {plainTextDescription}
          </Txt>
        ) : null}
      </View>
      {picture !== '' && (
        <FlexiblePictogram
          url={picture}
          isUriUrl
          isSvgImage={isSvgImage(picture)}
          style={styles.pictogram}
        />
      )}
    </View>
  );
}

/**
 * Grows with the screen but not below 60: a scaled value of 52 gives 60, one of 75 stays 75.
 */
const PICTOGRAM = Math.max(60, scaledWidth(60));

/**
 * The texts take the width that the pictogram leaves, so a long title wraps instead of pushing it
 * out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  texts: { flex: 1 },
  title: { fontSize: 36, lineHeight: 48, textTransform: 'uppercase' },
  singleTitle: { marginTop: 16, fontSize: 24, lineHeight: 30, textAlign: 'center' },
  singleDescription: { marginTop: 8, marginBottom: 16, textAlign: 'center' },
  pictogram: { width: PICTOGRAM, height: PICTOGRAM },
});
