/*
 * Draws the head of the product page: picture, badge, name, price and a line on servings and kind
 * of food. The main component picks the source of the picture and decides whether a price may be
 * shown, from the store and the tenant's settings. The badge and the servings line look up their
 * own data and render nothing when it is missing.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { ProductImageComponent, ProductTitleComponent, selectFlatMenu } from '@/features/menu';
import { selectIsLocalized, selectMarket } from '@/store/selectors';
import { useTenant, useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

import { looks, MARGIN } from '../parts/looks';
import { CatalogueImage } from '../parts/pictures';
import type { Promotion } from '../rules/promotion';
import { getValueByKey, type ProductItem } from '../rules/records';
import { ProductPriceAndCalorieComponent } from './ProductPriceAndCalorieComponent';

interface Props {
  data: ProductItem;
  itemName: string;
  price: number;
  promotion: Promotion;
  hasStore: boolean;
}

/** The top of the product page: picture, name, price and what kind of food it is. */
export function PDPHeroComponent({ data, itemName, price, promotion, hasStore }: Props) {
  const fromContent = useTenantValue('componentOptions.app.pdp.getImageFromContent', false);
  // Allows a price before a store is chosen, but just until the customer is localized. Without a
  // store, a customer who is not localized sees the price if this is on, and one who is localized
  // does not.
  const alwaysPriced = useTenantValue('componentOptions.app.pdp.showPromoImageAndPrice', false);
  const isLocalized = useSelector(selectIsLocalized);
  return (
    <View>
      <View>
        {fromContent ? (
          <ProductImageComponent content={data.content} />
        ) : (
          <CatalogueImage imageName={data.imageName} style={styles.picture} />
        )}
        <SecretMenuBadge categoryId={data.categoryId} />
      </View>
      <View style={styles.lines}>
        <ProductTitleComponent title={itemName} isCentred />
        {(hasStore || (alwaysPriced && !isLocalized)) && (
          <ProductPriceAndCalorieComponent
            price={price}
            promotion={promotion}
            calorie={data.content?.caloricValue}
          />
        )}
        <Servings {...data} />
      </View>
    </View>
  );
}

function SecretMenuBadge({ categoryId = '' }: { categoryId?: string }) {
  const { mobilesecretmenuname } = useTenant();
  // The flat menu may lack its map or this category, and the result is then undefined.
  const category = useSelector(selectFlatMenu).categoryMapById?.[categoryId];
  const { secretMenu } = useSelector(selectMarket);
  // The picture comes from a chain of linked content entries. A gap at any step yields undefined,
  // which hides the badge instead of throwing.
  const url = secretMenu?.fields?.productCardLockerIcon?.fields?.mobileImage?.fields?.file?.url;
  // The tenant's setting is compared with the category's url, not with its title. The check for a
  // missing setting has to stay: with an unknown category both sides would be undefined, hence
  // equal, and the badge would appear on an ordinary dish.
  if (!url || !mobilesecretmenuname || category?.url !== mobilesecretmenuname) return null;
  return (
    <VynImage source={{ uri: cmsPictureUri(url) }} style={styles.badge} {...hiddenFromReaders} />
  );
}

function Servings({ content, additionalProperties }: ProductItem) {
  // A missing count or a count of 0 leaves this part out.
  const serves = content?.serves ? `${translate('serves')} ${content.serves}` : '';
  const veg = getValueByKey(additionalProperties, 'veg');
  // Letter case is ignored, so 'True' counts as vegetarian. Another non-empty value, such as 'no',
  // gives the non-vegetarian text and the red dot.
  const isVeg = veg.toLowerCase() === 'true';
  const kind = veg && translate(isVeg ? 'veg' : 'nonveg');
  // With one part present, filter drops the other, so the bullet appears just between two texts.
  if (!kind && !serves) return null;
  return (
    <View style={looks.row}>
      {veg !== '' && (
        <View style={[styles.dot, { backgroundColor: isVeg ? colors.SAFE_GREEN : colors.RED }]} />
      )}
      <Txt look="detail" tone="grey" testID={veg ? 'txt-itemServing' : 'txt-itemServingSize'}>
        {[kind, serves].filter(Boolean).join(' • ')}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: 286 },
  badge: { position: 'absolute', bottom: 20, left: 20, width: 30, height: 30 },
  lines: { alignItems: 'center', gap: 4, paddingVertical: 16, paddingHorizontal: MARGIN },
  dot: { width: 9, height: 9, borderRadius: 5 },
});
