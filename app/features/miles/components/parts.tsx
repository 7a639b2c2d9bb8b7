/*
 * Holds the styles and small pieces that the mileage views share. StageLabel and StageLink read
 * the member's stage from the store themselves, so their colour follows the stage without the
 * caller passing it on, and they need a store Provider above them.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import type { PictureSource } from '@/components/pictures/imageSource';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { TextLink } from '@/components/texts/TextLink';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';

import { stageKeyOf } from '../rules/standing';
import { selectMileage } from '../slices/loyaltyMileageReducer';

/** For texts in sizes that the app's looks do not have. */
export const sized = (fontSize: number) => ({ fontSize, lineHeight: Math.round(fontSize * 1.4) });

/**
 * Compared exactly with what stageKeyOf gives, so spelling and case count. A key that is not in
 * the list gets white text.
 */
const PALE_STAGES = ['silver', 'gold', 'platinum'];

/** On the stage's colour: white, unless that is too pale to read it on. */
const useStageTone = () =>
  useSelector((state: RootState) =>
    PALE_STAGES.includes(stageKeyOf(selectMileage(state).pickedData)) ? 'black' : 'white',
  );

/**
 * The caller's props are spread last, so a tone or isCentred given there wins over these defaults.
 * The stage is still read from the store in that case.
 */
export const StageLabel = (props: ComponentProps<typeof Txt>) => (
  <Txt tone={useStageTone()} isCentred {...props} />
);

export const StageLink = (props: ComponentProps<typeof TextLink>) => (
  <TextLink tone={useStageTone()} {...props} />
);

/**
 * The picture is kept from screen readers, so whatever it stands for needs a label on the element
 * around it, as the refresh button and the ranking medals have.
 */
export const Icon = ({ source, size }: { source: PictureSource; size: number }) => (
  <View {...hiddenFromReaders}>
    <VynImage source={source} isSvgImage svgWidth={size} svgHeight={size} />
  </View>
);

export const layout = StyleSheet.create({
  card: { marginVertical: 16, padding: 16, gap: 8, borderRadius: 8 },
  centred: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  inset: { paddingHorizontal: 16 },
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { padding: 16, gap: 16, alignItems: 'stretch' },
  panel: { padding: 16, gap: 12, borderRadius: 8, backgroundColor: colors.GREY_LIGHT },
  ruled: { minHeight: 56, borderBottomWidth: 1, borderColor: colors.LIGHT_GRAY },
});
