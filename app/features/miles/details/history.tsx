/*
 * Lists the member's mileage entries under two tabs, either plainly on the page or inside a band
 * that opens and closes. MileHistory reads both lists from the slice, picks one by the tab and
 * builds the same rows for both layouts. LoyalityTabsV2 holds whether the band is open and hands
 * that down.
 */
import { useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { Icon, layout, sized } from '../components/parts';
import { getFormattedData } from '../rules/dates';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { LoyalityTabs } from './LoyalityTabs';

/**
 * The unit is a translation key such as "pebblemark" or "Place", not a finished text. Number and
 * unit are nested in one Txt so that they flow as a single line.
 */
export const Amount = ({ value, unit }: { value?: number | string; unit: string }) => (
  <Txt look="small" tone="grey">
    <Txt look="strong" style={sized(20)}>
      {value}
    </Txt>{' '}
    {translate(unit)}
  </Txt>
);

export const HistoryHeading = () => (
  <View style={[layout.row, styles.heading]}>
    <Image source={Images.crownImage} style={styles.crown} {...hiddenFromReaders} />
    <Txt look="strong" style={sized(14)}>
      {translate('rankingOfMonth')}
    </Txt>
  </View>
);

/** The miles of this period and of the year before it. */
export function MileHistory({ renderV2UI = false, isOpen = true }) {
  const { currentMilesHisory, pastMilesHisory } = useSelector(selectMileage);
  const [tab, switchTab] = useState(0);
  // Stands after the hooks, which must run in the same order whether open or closed. The component
  // stays mounted while it draws nothing, so the chosen tab is kept when the band is opened again.
  if (!isOpen) return null;

  // The tab is the index into this pair: 0 gives the current list, 1 the past one. A missing list
  // draws no rows. Several entries can share a date, so the index is added to keep the keys apart.
  const rows = [currentMilesHisory, pastMilesHisory][tab]?.map((entry, index) => (
    <View
      key={`${entry.issue_date}${index}`}
      style={[layout.spread, layout.ruled]}
      testID={renderV2UI ? 'MileDetailsCardV2' : 'MileDetailsCard'}
    >
      <View style={layout.fill}>
        <Txt look="small" tone="grey">
          {getFormattedData(entry.issue_date)}
        </Txt>
        <Txt look="detail">{entry.rule_name}</Txt>
      </View>
      <Amount value={entry.mile ?? 0} unit="pebblemark" />
    </View>
  ));
  // The V2 rows scroll inside a box of limited height, within a page that may scroll itself, which
  // Android allows only with nestedScrollEnabled. Using the tab as key makes a new ScrollView on
  // each switch, so the other list starts at its top.
  return (
    <View style={styles.history}>
      <LoyalityTabs
        titles={[translate('currentTab'), translate('pastTab')]}
        active={tab}
        switchTab={switchTab}
        isPill={renderV2UI}
      />
      {renderV2UI ? (
        <ScrollView
          key={tab}
          nestedScrollEnabled
          style={styles.box}
          testID="LoyalityMileDetailsList"
        >
          {rows}
        </ScrollView>
      ) : (
        rows
      )}
    </View>
  );
}

export function LoyalityTabsV2() {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={[layout.inset, styles.band]}>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={layout.spread}
        testID="LoyalityTabsV2-CollapseHeader"
      >
        <HistoryHeading />
        <Icon source={isOpen ? Images.upArrow : Images.downArrow} size={16} />
      </Pressable>
      <MileHistory renderV2UI isOpen={isOpen} />
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { minHeight: 52 },
  crown: { width: 16, height: 12 },
  history: { paddingBottom: 16 },
  box: { maxHeight: scaledHeight(285) },
  band: { backgroundColor: colors.GREY_LIGHT },
});
