/*
 * Two optional pieces of the product page, each rendering nothing unless a tenant setting, off by
 * default, turns it on. The link also depends on the product's content and chooses between two
 * targets when pressed, while the legal texts depend on their setting alone.
 */
import { StyleSheet, View } from 'react-native';

import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { viewNutritionAllergen } from '@/features/menu';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { MARGIN } from '../parts/looks';
import type { ProductItem } from '../rules/records';

/** Leads to what is in the dish, unless both of its tables are hidden. */
export function NutritionLink({ content }: Pick<ProductItem, 'content'>) {
  const isOffered = useTenantValue('componentOptions.app.pdp.showAllergyNutrition', false);
  // Only the press needs this value, but it comes from a hook and so has to be read above the
  // early return.
  const isCmsPage = useTenantValue('componentOptions.pdp.redirectAllergyNutritionInfo', false);
  // A missing flag counts as hidden, so a product without content gets no link. Content of {
  // hideAllergenInformation: false } is enough to show it, although the other flag then defaults
  // to true.
  const { hideNutritionInformation = true, hideAllergenInformation = true } = content ?? {};
  if (!isOffered || (hideNutritionInformation && hideAllergenInformation)) return null;

  function navigateToNutritionAllergen() {
    if (isCmsPage) viewNutritionAllergen();
    else navigation.navigateToPopup(popUpNavigation.nutritionAllergen);
  }

  return (
    <TextLink
      text={translate('pdpAllergyNutrition')}
      look="label"
      style={styles.link}
      onPress={navigateToNutritionAllergen}
      testID="btn-pdpAllergyNutrition"
    />
  );
}

export function LegalTexts() {
  if (!useTenantValue('componentOptions.app.pdp.showLegalInfo', false)) return null;
  return (
    <View style={styles.legal}>
      <Txt look="detail" tone="grey" style={styles.small} testID="txt-legalInfoText1">
        {translate('legalInfoText1')}
      </Txt>
      <Txt look="detail" tone="grey" style={styles.small} testID="txt-legalInfoText2">
        {translate('legalInfoText2')}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'center', marginTop: -12, marginBottom: 6 },
  legal: { gap: 6, padding: MARGIN },
  small: { fontSize: 12, lineHeight: 18 },
});
