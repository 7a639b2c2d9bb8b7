/*
 * Shows the energy, servings, nutrition and allergens of the dish held in the menu state. It
 * fetches nothing itself: it draws the dish once no load is running, and navigates back when there
 * is neither a dish nor a load. `Facts` decides from the dish's content which parts appear.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import type { MenuItem } from '@/records/menu';
import navigation, { whenNavigationReady } from '@/routes/navigation';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

import { ProductImageComponent, ProductTitleComponent } from '../components/ProductHero';
import { AllergenComponent } from '../nutrition/AllergenComponent';
import { Disclaimer, useDisclaimer } from '../nutrition/Disclaimer';
import { writeEnergy } from '../nutrition/energy';
import { NutritionComponent } from '../nutrition/NutritionComponent';
import { selectMenuState } from '../selectors';

/** What is in the dish whose details the product page has fetched. */
export default function NutritionAllergenComponent() {
  // Both values are needed, because the reducer keeps the old details while the same dish is
  // fetched again.
  const { currentItemDetails: item, isItemDetailsLoading } = useSelector(selectMenuState);
  const disclaimer = useDisclaimer();

  // A browser that loads the page again has no dish.
  const hasNoDish = !item && !isItemDetailsLoading;
  // Depends on the flag alone, so further renders do not navigate a second time. What
  // `whenNavigationReady` returns becomes the effect's cleanup. A failed load ends here too: if
  // another dish was asked for, the old one is already cleared, and once loading stops the flag
  // turns true.
  useEffect(
    () => (hasNoDish ? whenNavigationReady(() => navigation.navigateBack()) : undefined),
    [hasNoDish],
  );

  // During a load the scroll view stays empty, so facts that are about to be replaced are not read
  // as current.
  return (
    <SafeAreaView style={styles.page} edges={['bottom']}>
      <ScrollView bounces={false} overScrollMode="never">
        {item && !isItemDetailsLoading && (
          <>
            <ProductImageComponent content={item.content} />
            <View style={styles.column}>
              <Facts item={item} />
              <Disclaimer nodes={disclaimer} />
            </View>
          </>
        )}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * Mounted only when there is a dish, so its own hook can run without checking for one.
 */
function Facts({ item }: { item: MenuItem }) {
  // The tab is offered unless the tenant turns it off.
  const showPer100gTab = useTenantValue('showPer100gTab', true);
  // A dish without content has no energy or servings line, but both tables are still drawn, with
  // empty lists, because the flags that hide them are missing. Servings of "0" or none are left
  // out, since NaN and 0 are not above 0; "2" gives the translated word followed by 2. `Boolean`
  // around the energy matters: an empty string would otherwise land in a View, where React Native
  // allows no bare text.
  const content = item.content ?? {};
  return (
    <>
      <View style={styles.head}>
        <BrandMark />
        <ProductTitleComponent title={displayNameOf(item)} style={styles.title} />
        <View style={styles.energy}>
          {Boolean(content.caloricValue) && (
            <Txt look="label" testID="txt-nutritionAllergenKJValue">
              {writeEnergy(content.caloricValue ?? '')}
            </Txt>
          )}
          {Number(content.serves) > 0 && (
            <Txt look="label" testID="txt-nutritionAllergenServingSize">
              {`${translate('serves')} ${content.serves}`}
            </Txt>
          )}
        </View>
      </View>
      {!content.hideNutritionInformation && (
        <NutritionComponent
          nutritionalInformation={content.nutritionalInformation ?? []}
          showPer100gTab={showPer100gTab}
        />
      )}
      {!content.hideAllergenInformation && (
        <AllergenComponent
          allergenInformation={content.allergenInformation ?? []}
          customizable={item.customizable}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  column: { padding: 20, paddingBottom: 40, gap: 28 },
  head: { alignItems: 'flex-start', gap: 8 },
  title: { fontSize: 28, lineHeight: 36 },
  energy: { flexDirection: 'row', gap: 16 },
});
