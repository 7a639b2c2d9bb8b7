import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, TouchableOpacity } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamilyBody, newBody1MD, newBody1MDBold } from '@/theme/fonts';
import type { Drawing } from '@/theme/images';

export const plainText = () => [
  appStyles.body_medium_r,
  brandSansMedium(),
  newBody1MD,
  looks.plain,
];
export const strongText = () => [
  appStyles.body_medium_r,
  fontFamilyBody(),
  newBody1MDBold,
  looks.strong,
];

/** What scrolls below the search field. */
export const Page = ({ children }: { children: ReactNode }) => (
  <ScrollView
    contentContainerStyle={looks.page}
    keyboardShouldPersistTaps="handled"
    automaticallyAdjustKeyboardInsets
    showsVerticalScrollIndicator={false}
    bounces={false}
  >
    {children}
  </ScrollView>
);

interface LinkProps {
  text: string;
  icon?: Drawing;
  onPress: () => void;
  disabled?: boolean;
  testID: string;
}

export const TextButton = ({ text, icon, onPress, disabled, testID }: LinkProps) => (
  <TouchableOpacity
    style={[looks.link, disabled && looks.dimmed]}
    onPress={onPress}
    disabled={disabled}
    accessibilityRole="button"
    testID={testID}
  >
    {icon && (
      <VynImage source={icon} isSvgImage svgWidth={18} svgHeight={18} {...hiddenFromReaders} />
    )}
    <Text style={[appStyles.body_regular_m, brandSansMedium(), looks.linkText]}>{text}</Text>
  </TouchableOpacity>
);

export const looks = StyleSheet.create({
  page: { gap: 12, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  card: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
    backgroundColor: colors.WHITE,
  },
  plain: { flexShrink: 1, textAlign: 'left', color: colors.DARK_GRAY },
  strong: { flexShrink: 1, textAlign: 'left', color: colors.BLACK },
  link: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  dimmed: { opacity: 0.5 },
  linkText: { textDecorationLine: 'underline', color: colors.BRAND_BLACK },
});
