/*
 * Draws one row with a picture, a column of texts and an arrow. The whole row is a single button,
 * so whatever a caller passes as children lies inside the press area too. It keeps no state.
 */
import type { ReactNode } from 'react';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';

import { compact } from './looks';
import { Picture } from './Picture';

interface Props {
  icon?: string;
  /**
   * Used for width and height alike, so the picture's box is square.
   */
  iconSize: number;
  title: string;
  /**
   * Undefined and an empty string both leave the line out.
   */
  subtitle?: string;
  /** The CMS's arrow, in place of the app's own. */
  arrowUrl?: string;
  /** Further lines. */
  children?: ReactNode;
  onPress: () => void;
  testID: string;
}

/** A card that leads on: a nudge, a way to use a voucher, a kind of help. */
export function ChoiceRow(props: Props) {
  const { icon, iconSize, title, subtitle, arrowUrl, children, onPress, testID } = props;
  // An empty arrowUrl counts as none and gives the app's own arrow. Both arrows are 18 wide, so
  // the texts have the same room either way.
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      onPress={onPress}
      style={styles.row}
      accessibilityRole="button"
      testID={testID}
    >
      <Picture uri={icon} width={iconSize} height={iconSize} style={styles.icon} />
      <View style={styles.texts}>
        <Txt look="strong" style={compact}>
          {title}
        </Txt>
        {Boolean(subtitle) && (
          <Txt look="detail" tone="grey">
            {subtitle}
          </Txt>
        )}
        {children}
      </View>
      {arrowUrl ? (
        <Picture uri={arrowUrl} width={18} height={18} resizeMode="contain" />
      ) : (
        <ChevronRight size={18} color={colors.BRAND_BLACK} />
      )}
    </TouchableOpacity>
  );
}

/**
 * The texts have flex: 1 and take the width between picture and arrow, which keeps the arrow at
 * the right edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.WHITISH_GRAY,
    borderRadius: 12,
    backgroundColor: colors.WHITE,
    boxShadow: `0 2px 6px ${colors.CARD_SHADOW}`,
  },
  icon: { borderRadius: 8 },
  texts: { flex: 1 },
});
