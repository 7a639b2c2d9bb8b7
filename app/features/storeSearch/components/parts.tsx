/*
 * Lays out the store search's scrolling area and holds the styles for rows and cards. `Page` reads
 * `looks` only when it renders, so the constant may stand below it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { colors } from '@/theme/colors';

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

/**
 * `gap` spaces the children, so they need no margins; `shrinks` lets a long text give way in a
 * row.
 */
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
  shrinks: { flexShrink: 1 },
});
