import { Pressable, StyleSheet, Text, type TextProps, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import type { PictureSource } from '@/components/pictures/imageSource';
import { VynImage } from '@/components/pictures/VynImage';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { BrandSansBold, BrandSansRegular } from '@/theme/fonts';
import { Images } from '@/theme/images';

import { stageKeyOf } from '../rules/standing';
import { selectMileage } from '../slices/loyaltyMileageReducer';

export const { WHITE, GRANITE_GRAY: GREY } = colors;

interface LabelProps extends TextProps {
  size?: number;
  bold?: boolean;
  color?: string;
}

export const Label = ({ size = 14, bold, color = colors.BLACK, style, ...rest }: LabelProps) => (
  <Text
    style={[
      bold ? [BrandSansBold(), styles.bold] : BrandSansRegular(),
      { fontSize: size, lineHeight: Math.round(size * 1.4), color },
      style,
    ]}
    {...rest}
  />
);

const PALE_STAGES = ['silver', 'gold', 'platinum'];

/** Text on the stage's colour: white, unless that is too pale to read it on. */
export function StageLabel({ style, ...rest }: LabelProps) {
  const isPale = useSelector((state: RootState) =>
    PALE_STAGES.includes(stageKeyOf(selectMileage(state).pickedData)),
  );
  return <Label {...rest} color={isPale ? colors.BLACK : WHITE} style={[styles.onStage, style]} />;
}

export const Icon = ({ source, size }: { source: PictureSource; size: number }) => (
  <View {...hiddenFromReaders}>
    <VynImage source={source} isSvgImage svgWidth={size} svgHeight={size} />
  </View>
);

interface LinkProps {
  text: string;
  onPress: () => void;
  testID: string;
  color?: string;
  icon?: PictureSource;
  /** For screen readers, where the text alone does not say what is meant. */
  label?: string;
  disabled?: boolean;
}

export function TextLink({ text, color, icon, label, ...press }: LinkProps) {
  const Words = color === WHITE ? StageLabel : Label;
  return (
    <Pressable
      role="button"
      aria-label={label}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
      {...press}
    >
      {icon && <Icon source={icon} size={icon === Images.redirect ? 10 : 20} />}
      <Words
        color={press.disabled ? colors.DARKER_GRAY : color}
        style={!press.disabled && styles.underlined}
      >
        {text}
      </Words>
    </Pressable>
  );
}

export const layout = StyleSheet.create({
  card: { marginVertical: 16, padding: 16, gap: 8, borderRadius: 8 },
  centred: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  inset: { paddingHorizontal: 16 },
  fill: { flex: 1 },
  page: { flex: 1, backgroundColor: WHITE },
  content: { padding: 16, gap: 16, alignItems: 'stretch' },
  panel: { padding: 16, gap: 12, borderRadius: 8, backgroundColor: colors.GREY_LIGHT },
  ruled: { minHeight: 56, borderBottomWidth: 1, borderColor: colors.LIGHT_GRAY },
});

const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  onStage: { textAlign: 'center' },
  link: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  pressed: { opacity: 0.6 },
  underlined: { textDecorationLine: 'underline' },
});
