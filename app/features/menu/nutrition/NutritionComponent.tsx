/*
 * Shows a grid of nutrient amounts with a row of tabs that picks between values per serve and
 * values per 100 g. The chosen view is the only state: a press on a tab sets it, and the next
 * render filters the rows and picks the value from each by it. Filtering and naming rows is left
 * to the functions of `./rules`, so this component only lays out what they return.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { SectionHeading } from '@/components/page/SectionHeading';
import { Txt } from '@/components/texts/Txt';
import type { NutrientRow } from '@/records/menu';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { getNutritionalInformation, nutrientName } from './rules';

/**
 * Each entry is at once the state's value, the tab's key, the translation key and a part of its
 * test ID. The order counts: `slice(0, 1)` must leave `per_serve`.
 */
const VIEWS = ['per_serve', 'per_gram'] as const;

interface Props {
  nutritionalInformation: NutrientRow[];
  /**
   * False leaves a single tab, the one per serve.
   */
  showPer100gTab: boolean;
}

export function NutritionComponent({ nutritionalInformation, showPer100gTab }: Props) {
  // Starts on the view whose tab is there whatever `showPer100gTab` says.
  const [view, setView] = useState<(typeof VIEWS)[number]>('per_serve');
  // One flag decides both which rows stay and which value is read from them, so the weight of a
  // serve is dropped exactly when the amounts are those for 100 g.
  const isPer100g = view === 'per_gram';
  return (
    <View>
      <View style={styles.head}>
        <SectionHeading title={translate('nutrition')} testID="txt-nutritionTitle" />
        <View style={styles.tabs} role="tablist">
          {VIEWS.slice(0, showPer100gTab ? 2 : 1).map((one) => (
            <Pressable
              key={one}
              onPress={() => setView(one)}
              role="tab"
              aria-selected={one === view}
              style={[styles.tab, one === view && styles.chosenTab]}
            >
              <Txt look="label" style={one === view && styles.chosenText} testID={`txt-${one}`}>
                {translate(one)}
              </Txt>
            </Pressable>
          ))}
        </View>
      </View>
      <View style={styles.grid}>
        {getNutritionalInformation(isPer100g, nutritionalInformation).map((row, index) => (
          <View key={index} style={styles.cell} accessible>
            <Text style={[fontFamily(), styles.amount]} testID="txt-serveWiseValue">
              {isPer100g ? row.gramWiseValue : row.serveWiseValue}
            </Text>
            <Txt look="detail" tone="grey" style={styles.name} testID="txt-nutritionUnit">
              {`${nutrientName(row)} (${row.nutritionUnit ?? ''})`}
            </Txt>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Three cells of 33.33% come to 99.99%, so a line holds three before the grid wraps. The tabs hide
 * their overflow to clip the chosen tab's black to the rounded border.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
  tabs: {
    flexDirection: 'row',
    borderWidth: 1,
    borderColor: colors.BLACK,
    borderRadius: 22,
    overflow: 'hidden',
  },
  tab: { minHeight: 42, justifyContent: 'center', paddingHorizontal: 14 },
  chosenTab: { backgroundColor: colors.BLACK },
  chosenText: { color: colors.WHITE },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%', paddingTop: 16, paddingRight: 8 },
  amount: { fontSize: 26, lineHeight: 32, color: colors.BLACK },
  name: { fontSize: 12, lineHeight: 17 },
});
