/*
 * Draws three optional pieces around the dishes: a heading with the brand mark, the legal
 * paragraphs and a coloured note. Each has its own tenant setting that falls back to false, so it
 * stays hidden until the tenant turns it on. The paragraphs and the note read the same disclaimer
 * entry from the store, and both cope with its absence.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { selectDisclaimer } from '../selectors';

/* What stands before and after the dishes. */

export function MenuHeading() {
  const hideBrandMark = useTenantValue('componentOptions.app.home.hideBrandMark', false);
  if (!useTenantValue('componentOptions.app.plp.showFirstCarousel', false)) return null;
  return (
    <View style={styles.heading}>
      {!hideBrandMark && <BrandMark height={16} />}
      <Text style={[styles.headingText, fontFamily()]} role="heading" aria-level={2}>
        {translate('vynMenu')}
      </Text>
    </View>
  );
}

export function LegalDisclaimer() {
  const nodes = useSelector(selectDisclaimer)?.richText?.content ?? [];
  if (!useTenantValue('componentOptions.app.plp.showLegalInfo', false)) return null;
  // Each node becomes one paragraph, its child values joined by spaces: "Contains" and "nuts" give
  // "Contains nuts". A child without a value joins as empty text, and paragraphs of nothing but
  // blanks are dropped.
  const paragraphs = nodes
    .map(({ content = [] }) => content.map(({ value }) => value).join(' '))
    .filter((text) => text.trim() !== '');
  return (
    <View style={styles.legal}>
      {paragraphs.map((text) => (
        <Txt key={text} look="detail" style={styles.legalText} testID="txt-plpLegalInfo">
          {text}
        </Txt>
      ))}
    </View>
  );
}

export function FestiveNote() {
  const { bannerText, bannerTextColor, bannerBackgroundColor } =
    useSelector(selectDisclaimer) ?? {};
  // The setting is read before the text is tested: the other way round, a missing text would skip
  // the hook and change the order of hooks between renders.
  if (!useTenantValue('FestiveOrderingShowTextNote', false) || !bannerText) return null;
  const look = { color: bannerTextColor, backgroundColor: bannerBackgroundColor };
  return (
    <Txt isCentred style={[styles.note, look]}>
      {bannerText}
    </Txt>
  );
}

const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 12,
    paddingHorizontal: 20,
    paddingVertical: 4,
    backgroundColor: colors.WARM_GRAY,
  },
  headingText: { fontSize: 22, lineHeight: 32, textTransform: 'uppercase', color: colors.BLACK },
  legal: { gap: 12, padding: 20 },
  legalText: { color: colors.DIM_GRAY },
  note: {
    marginHorizontal: 20,
    marginTop: 8,
    padding: 8,
    borderRadius: 8,
    fontSize: 15,
    lineHeight: 22,
  },
});
