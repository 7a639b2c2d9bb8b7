/*
 * Draws two tabs side by side, as a box or as a pill. It keeps no state: a press only reports its
 * index through switchTab, and the look changes once the caller passes that index back as active.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';

import { sized } from '../components/parts';

interface Props {
  /**
   * Each title also serves as its tab's React key, so the two must differ in every language.
   */
  titles: [first: string, second: string];
  active: number;
  switchTab: (index: number) => void;
  isPill?: boolean;
}

export const LoyalityTabs = ({ titles, active, switchTab, isPill }: Props) => (
  <View role="tablist" style={[styles.bar, isPill ? styles.pillBar : styles.boxBar]}>
    {titles.map((title, index) => (
      <Pressable
        key={title}
        role="tab"
        aria-selected={index === active}
        onPress={() => switchTab(index)}
        style={[styles.tab, isPill && styles.pill, index === active && styles.active]}
      >
        <Txt
          look={!isPill || index === active ? 'strong' : 'detail'}
          tone={index === active ? 'white' : 'black'}
          style={sized(14)}
        >
          {title}
        </Txt>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: colors.WHITE },
  boxBar: { minHeight: 45, borderWidth: 1, borderColor: colors.BLACK },
  pillBar: { minHeight: 40, borderRadius: 20 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pill: { borderRadius: 20 },
  active: { backgroundColor: colors.BLACK },
});
