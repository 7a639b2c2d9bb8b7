/*
 * Fetches the nutrition and allergen disclaimer from the CMS and shows it as a section that folds
 * open. `useDisclaimer` sends the request through the store and reads the nodes back from it, and
 * `Disclaimer` picks its lines out of the nodes it is given. The two are separate, so opening and
 * closing the section does not fetch again.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View, type ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { type Look, Txt } from '@/components/texts/Txt';
import { contentfulActions, selectContentfulResponse } from '@/content/keyedPages/slice';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { getDisclaimerBullet, getDisclaimerLabel, type RichTextNode } from './rules';

/**
 * Kept outside the hook, so it is one unchanging object and need not be listed among the effect's
 * dependencies.
 */
const query = {
  content_type: 'supportContent',
  'fields.title': 'NutritionAllergenDisclaimer',
  include: '5',
};

/**
 * Describes only the path that is read here. The cast checks nothing at run time, which is why
 * each step may be undefined.
 */
type Blocks = { fields?: { richText?: RichTextNode } }[] | undefined;

/** Asks the CMS for the disclaimer, once for each opening of the page. */
export function useDisclaimer(): RichTextNode[] {
  const dispatch = useDispatch();
  useEffect(() => {
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query }));
  }, [dispatch]);
  const blocks = useSelector(selectContentfulResponse).items?.[0]?.fields?.content as Blocks;
  // Until an answer is there, or if it has another shape, the result is an empty list and not an
  // error.
  return blocks?.[0]?.fields?.richText?.content ?? [];
}

export function Disclaimer({ nodes }: { nodes: RichTextNode[] }) {
  const [isExpanded, setExpanded] = useState(false);
  // The numbers are positions among the labels and the bullets, so the order in the CMS decides
  // which text lands where. The order here sets the test IDs, which run from 1 to 5. A line
  // without a look of its own, such as the second, is drawn as `detail`. As the list never changes
  // its order, the index can serve as key.
  const lines: { text: string | null; look?: Look; style?: ViewStyle }[] = [
    { text: getDisclaimerLabel(0, nodes), look: 'label' },
    { text: getDisclaimerLabel(1, nodes), style: styles.indented },
    { text: getDisclaimerLabel(2, nodes), look: 'small', style: styles.indented },
    { text: `● ${getDisclaimerBullet(0, nodes)}`, look: 'small', style: styles.bullet },
    { text: `● ${getDisclaimerBullet(1, nodes)}`, look: 'small', style: styles.bullet },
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
        <Txt look="label">{translate('disclaimer')}</Txt>
        <VynImage
          source={isExpanded ? Images.upArrow : Images.downArrow}
          isSvgImage
          svgWidth={15}
          svgHeight={15}
          {...hiddenFromReaders}
        />
      </Pressable>
      {isExpanded &&
        lines.map(({ text, look = 'detail', style }, index) => (
          <Txt
            key={index}
            look={look}
            style={[styles.line, style]}
            testID={`btn-nutritionAllergenDisclaimerLabel${index + 1}`}
          >
            {text}
          </Txt>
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
});
