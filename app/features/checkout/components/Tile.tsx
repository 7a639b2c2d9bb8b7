/*
 * Draws one pressable choice as a radio button, and exports the styles for the grid that its
 * callers lay around it.
 */
import { Pressable, StyleSheet } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';

import { looks } from './parts';

interface Props {
  text: string;
  detail?: string;
  isSelected: boolean;
  /**
   * Only lowers the opacity; the tile can still be pressed.
   */
  isFaint?: boolean;
  onPress: () => void;
  testID: string;
}

/** One of a few choices that stand three to a row. */
export function Tile({ text, detail, isSelected, isFaint, onPress, testID }: Props) {
  // A selected tile gets no press handler, so pressing it again cannot report the same choice
  // twice.
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={isSelected ? undefined : onPress}
      style={[looks.card, tiles.tile, isSelected && tiles.selected, isFaint && tiles.faint]}
      testID={testID}
    >
      <Txt look="name" tone={isSelected ? 'white' : 'black'} isCentred>
        {text}
      </Txt>
      {Boolean(detail) && (
        <Txt look="small" tone={isSelected ? 'white' : 'grey'} isCentred>
          {detail}
        </Txt>
      )}
    </Pressable>
  );
}

/**
 * Three bases of 30% leave a tenth of the row for two gaps of 8, while a fourth tile would pass
 * 100% and wraps.
 */
export const tiles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: { flexBasis: '30%', flexGrow: 1, minHeight: 52, padding: 6, justifyContent: 'center' },
  selected: { borderColor: colors.BRAND_BLACK, backgroundColor: colors.BRAND_BLACK },
  faint: { opacity: 0.4 },
});
