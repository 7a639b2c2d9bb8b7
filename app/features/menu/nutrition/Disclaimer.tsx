import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { contentfulActions, selectContentfulResponse } from '@/content/keyedPages/slice';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { bodyText, strongText } from '../components/textStyles';
import { getDisclaimerBullet, getDisclaimerLabel, type RichTextNode } from './rules';

const query = {
  content_type: 'supportContent',
  'fields.title': 'NutritionAllergenDisclaimer',
  include: '5',
};

type Blocks = { fields?: { richText?: RichTextNode } }[] | undefined;

/** Asks the CMS for the disclaimer, once for each opening of the page. */
export function useDisclaimer(): RichTextNode[] {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query }));
  }, [dispatch]);
  const blocks = useSelector(selectContentfulResponse).items?.[0]?.fields?.content as Blocks;
  return blocks?.[0]?.fields?.richText?.content ?? [];
}

export function Disclaimer({ nodes }: { nodes: RichTextNode[] }) {
  const [isExpanded, setExpanded] = useState(false);
  const lines = [
    { text: getDisclaimerLabel(0, nodes), style: strongText() },
    { text: getDisclaimerLabel(1, nodes), style: styles.indented },
    { text: getDisclaimerLabel(2, nodes), style: [styles.indented, styles.small] },
    { text: `● ${getDisclaimerBullet(0, nodes)}`, style: [styles.bullet, styles.small] },
    { text: `● ${getDisclaimerBullet(1, nodes)}`, style: [styles.bullet, styles.small] },
  ];
  return (
    <View style={styles.frame}>
      <Pressable
        onPress={() => setExpanded(!isExpanded)}
        role="button"
        aria-expanded={isExpanded}
        style={styles.head}
        testID="btn-nutritionAllergenDisclaimer"
      >
        <Text style={strongText()}>{translate('disclaimer')}</Text>
        <VynImage
          source={isExpanded ? Images.upArrow : Images.downArrow}
          isSvgImage
          svgWidth={15}
          svgHeight={15}
          {...hiddenFromReaders}
        />
      </Pressable>
      {isExpanded &&
        lines.map(({ text, style }, index) => (
          <Text
            key={index}
            style={[bodyText(), styles.line, style]}
            testID={`btn-nutritionAllergenDisclaimerLabel${index + 1}`}
          >
            {text}
          </Text>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderTopWidth: 1, borderBottomWidth: 1, borderColor: colors.LIGHT_GRAY },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 52,
  },
  line: { marginBottom: 12 },
  indented: { marginLeft: 8 },
  bullet: { marginLeft: 16 },
  small: { fontSize: 12, lineHeight: 18 },
});
