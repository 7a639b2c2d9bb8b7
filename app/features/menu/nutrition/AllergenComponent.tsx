/*
 * Shows the allergens of a product. A product that can be customized gets a notice with a link to
 * the nutrition guide, since its allergens depend on the choices; any other gets a legend and a
 * table with one row per allergen. The legend and the marks in the rows draw on the same two
 * constants, so an icon always agrees with its explanation.
 */
import { StyleSheet, View } from 'react-native';

import { SectionHeading } from '@/components/page/SectionHeading';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import type { AllergenRow } from '@/records/menu';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { viewNutritionAllergen } from './guide';

/**
 * `word` and `details` are translation keys, translated only while rendering, so they follow the
 * language. `details` also ends up in the test ID of the legend.
 */
const present = { icon: Images.presentIcon, word: 'present', details: 'allergenPresentDetails' };
const trace = { icon: Images.containIcon, word: 'trace', details: 'allergenTraceDetails' };

function AllergenMark({ isPresent, isTrace }: AllergenRow) {
  // Present outweighs trace: a row with both flags gets the present mark, and a row with neither
  // gets the text for `na`.
  const mark = (isPresent && present) || (isTrace && trace);
  return mark ? (
    // The icon alone would tell a blind customer nothing.
    <View accessible role="img" aria-label={`${translate(mark.word)} ${translate(mark.details)}`}>
      <Icon source={mark.icon} size={20} />
    </View>
  ) : (
    <Txt look="detail" testID="txt-allergenItemInfo">
      {translate('na')}
    </Txt>
  );
}

const DependsOnChoices = () => (
  <View style={[styles.line, styles.notice]}>
    <Icon source={Images.presentIcon} size={15} />
    <Txt look="detail" style={styles.grows} testID="txt-nonAlaCarteAlertText">
      {translate('nonAlaCarteAlertText')}{' '}
      <Txt look="label" style={styles.link} role="link" onPress={viewNutritionAllergen}>
        {translate('nonAlaCarteAlertLink')}
      </Txt>
    </Txt>
  </View>
);

/**
 * The words are the keys of the legend and must differ; `id` has to be unique among the rows.
 * Without rows the legend still appears.
 */
const AllergenTable = ({ rows }: { rows: AllergenRow[] }) => (
  <>
    {[present, trace].map(({ icon, word, details }) => (
      <View key={word} style={styles.line}>
        <Icon source={icon} size={20} />
        <Txt look="detail" style={styles.grows} testID={`txt-${details}`}>
          <Txt look="label">{translate(word)}</Txt> {translate(details)}
        </Txt>
      </View>
    ))}
    <View style={styles.table}>
      {rows.map((row) => (
        <View key={row.id} style={styles.row}>
          <Txt look="detail" style={styles.grows} testID="txt-allergenItemText">
            {row.allergenComponent}
          </Txt>
          <View style={styles.mark}>
            <AllergenMark {...row} />
          </View>
        </View>
      ))}
    </View>
  </>
);

interface Props {
  allergenInformation: AllergenRow[];
  /**
   * If this is set, `allergenInformation` is not shown at all; left out, it counts as false.
   */
  customizable?: boolean;
}

export const AllergenComponent = ({ allergenInformation, customizable }: Props) => (
  <View style={styles.section}>
    <View style={styles.head}>
      <SectionHeading title={translate('allergens')} testID="txt-allergensTitle" />
    </View>
    {customizable ? <DependsOnChoices /> : <AllergenTable rows={allergenInformation} />}
  </View>
);

/**
 * The table has no lower border because each row draws its own; with both, the last line would be
 * double. The `26` added to the gold is a hexadecimal opacity, 38 of 255 or about 15%, which works
 * only while that colour is written with six digits.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  head: { paddingBottom: 12, borderBottomWidth: 1, borderColor: colors.LIGHT_GRAY },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grows: { flex: 1 },
  notice: { padding: 16, borderRadius: 8, backgroundColor: `${colors.GOLD}26` },
  link: { textDecorationLine: 'underline' },
  table: { borderWidth: 1, borderBottomWidth: 0, borderColor: colors.LIGHT_GRAY },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingLeft: 12,
    borderBottomWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
  mark: {
    width: 72,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    borderLeftWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
});
