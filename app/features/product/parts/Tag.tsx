/*
 * Draws the small outlined, upper-case labels of the product page. The two special labels choose
 * only a text and a look and leave the drawing to the basic one, so a change to the shared style
 * reaches them as well.
 */
import { StyleSheet, Text } from 'react-native';

import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { fontFamilyBody } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

interface Props {
  text: string;
  isDark?: boolean;
  testID: string;
}

/**
 * The dark style stands last so that its white text wins over the base style's black.
 */
export const Tag = ({ text, isDark, testID }: Props) => (
  <Text style={[styles.tag, fontFamilyBody(), isDark && styles.dark]} testID={testID}>
    {text}
  </Text>
);

export const CustomTag = () => <Tag text={translate('custom')} isDark testID="txt-pdpCustom" />;

/**
 * With the tenant's flag on, a maximum of 3 puts the number before the translated word; with it
 * off, the word comes first.
 */
export function MaxTag({ maxQuantity }: { maxQuantity: number }) {
  const text = useTenantValue('componentOptions.pdp.showSelectPieces', false)
    ? `${maxQuantity} ${translate('selectPieces')}`
    : `${translate('max')} ${maxQuantity}`;
  return <Tag text={text} testID="txt-pdpMax" />;
}

const styles = StyleSheet.create({
  tag: {
    overflow: 'hidden',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: colors.BLACK,
    fontSize: 11,
    lineHeight: 18,
    textTransform: 'uppercase',
    color: colors.BLACK,
  },
  dark: { backgroundColor: colors.BLACK, color: colors.WHITE },
});
