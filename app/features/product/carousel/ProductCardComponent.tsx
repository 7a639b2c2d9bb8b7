/*
 * Draws a recommended product as a card of fixed width: a pressable upper part with picture, name,
 * price and details, and below it the heart and either a stepper or an add button. The tenant's
 * options say which parts may appear, and the product's count in the order picks between stepper
 * and button. Presses go to useCardPresses, which does the work and hands back the name of the
 * dialog to open. The card draws that dialog and returns its answers to the same hook.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { VynQuantityModifier } from '@/components/choices/VynQuantityModifier';
import { VynProductImage } from '@/components/pictures/VynProductImage';
import { Txt } from '@/components/texts/Txt';
import { writeEnergy } from '@/features/menu';
import { stackNavigation } from '@/routes/names';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant, useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

import { ItemUnavailableModal } from '../adding/ItemUnavailableModal';
import { FavouriteItemHeart } from '../card/FavouriteItemHeart';
import { showIfModalIsDisplayed } from '../card/prompts/severalLines';
import { VegMark } from '../card/VegMark';
import { looks } from '../parts/looks';
import { useCatalogueUris } from '../parts/pictures';
import { toggleFavouriteItem } from '../quickAdd/favourite';
import { selectIsStoreClosed, selectQuantity } from '../quickAdd/order';
import { shownPriceOf, writeMoney } from '../rules/prices';
import { getValueByKey, type ProductItem } from '../rules/records';
import type { Placement } from './events';
import { useCardPresses } from './useCardPresses';

/**
 * The style sheet below takes its width from here, so code that imports the number measures with
 * the width that is drawn.
 */
export const CARD_WIDTH = 260;

/**
 * Leaves out each part that is missing, so the bullet stands only between two parts. With 0
 * calories and servings '2' the result is the translated word and 2 alone, and with neither it is
 * an empty string, which the card tests for. NaN also fails the comparison with 0 and counts as
 * missing.
 */
const getCaloriesAndServerValue = (calories: number, servings: string): string =>
  [calories > 0 && writeEnergy(calories), servings && `${translate('serves')} ${servings}`]
    .filter(Boolean)
    .join(' • ');

/** One recommended product. Which of its parts are drawn is the country's choice. */
export function ProductCardComponent({
  product,
  ...placement
}: Placement & { product: ProductItem }) {
  const { id, content, additionalProperties } = product;
  // In this form the veg mark and the description are left out whatever the tenant's options say,
  // the energy line is drawn even when its text is empty, and the price moves above it.
  const { isPLPUpsell = false } = placement;
  const tenant = useTenant();
  // With no options set each flag is undefined, so heart, stepper and button stay away, while
  // picture, name and a price above 0 are still drawn.
  const shows = tenant.componentOptions?.app?.cart?.showRecommendationsView ?? {};
  // Either this or plpClickDisable is enough to stop the upper part from opening the product's
  // page. Heart, stepper and button stand outside that touchable and go on working.
  const isClickOff = useTenantValue('componentOptions.PlpProductCard.plp_disableScreenClick', true);
  const isMember = useSelector(selectIsLoggedIn);
  // Changes only the text, label and look of the button. Its press handler stays the same.
  const isClosed = useSelector(selectIsStoreClosed);
  // Above 0 the stepper may be drawn and at exactly 0 the button, each under its own flag, so the
  // two are never on the card together.
  const lineItemQuantity = useSelector((state: RootState) => selectQuantity(state, id));
  // Used only for a product without content. Where content exists, the picture is taken from that.
  const { uri } = useCatalogueUris(product.imageName, tenant.imageVersion ?? '1.0');
  const name = displayNameOf(product);
  // The figure that is drawn is also the one given to useCardPresses, so the price check starts
  // from what the customer saw. At 0 no price is written.
  const price = shownPriceOf(product);
  // The hook's own dialogs come as ready elements in dialogs, while dialog only names which of the
  // two drawn at the end of the card is open.
  const { dialog, dialogs, closeModal, ...presses } = useCardPresses(product, price, placement);
  // A missing caloric value becomes NaN here, which the helper treats like 0.
  const energy = getCaloriesAndServerValue(
    Number(content?.caloricValue),
    getValueByKey(additionalProperties, 'servings'),
  );
  const addText = translate(isPLPUpsell ? 'addToOrder' : 'addToCart');

  return (
    <View style={styles.card} testID={`recommended-${id}`}>
      <TouchableOpacity
        style={looks.fill}
        onPress={presses.openPdp}
        disabled={shows.plpClickDisable || isClickOff}
        accessibilityRole="button"
        testID={`touchable-${id}`}
      >
        <VynProductImage
          imageData={content ?? { image: { mainImage: uri } }}
          imageHeight={300}
          imageWidth={400}
          screenName={stackNavigation.PDP}
          imageStyle={styles.picture}
          backgroundImageStyle={styles.picture}
        />
        <View style={styles.lines}>
          <Txt look="strong" numberOfLines={1} testID="txt-pdpUpsellProductName">
            {name}
          </Txt>
          {!isPLPUpsell && shows.showVeg && getValueByKey(additionalProperties, 'veg') !== '' && (
            <VegMark additionalProperties={additionalProperties} />
          )}
          <View style={isPLPUpsell && styles.priceFirst}>
            {(isPLPUpsell || (shows.showCalories && energy !== '')) && (
              <Txt look="detail" tone="grey" testID="txt-pdpUpsellProductCalories">
                {energy}
              </Txt>
            )}
            {price > 0 && (
              <Txt look="strong" testID="txt-pdpUpsellProductPrice">
                {writeMoney(price, tenant)}
              </Txt>
            )}
          </View>
          {!isPLPUpsell && shows.showDescription && (
            <Txt
              look="detail"
              tone="grey"
              numberOfLines={3}
              testID="txt-pdpUpsellProductDescription"
            >
              {product.shortDescription?.[0]?.value}
            </Txt>
          )}
        </View>
      </TouchableOpacity>
      {shows.showFav && isMember && (
        <FavouriteItemHeart itemId={id} name={name} onPress={() => toggleFavouriteItem(product)} />
      )}
      {lineItemQuantity > 0 && shows.showQuantityModifier && (
        <VynQuantityModifier
          quantity={lineItemQuantity}
          productName={name}
          isFromPLP
          onAdd={() => presses.updateQuantity(true)}
          onRemove={() => presses.updateQuantity(false)}
          customContainerStyle={styles.control}
        />
      )}
      {lineItemQuantity === 0 && shows.showAddToCart && (
        <ActionButton
          text={isClosed ? translate('storeClosedButtonText') : addText}
          label={isClosed ? undefined : `${addText} ${name}`}
          onPress={presses.addToCart}
          isMain={!isClosed}
          style={styles.control}
          testID="btn-pdpUpsellAddToCart"
        />
      )}
      {dialogs}
      {dialog === 'severalLines' && showIfModalIsDisplayed(true, closeModal, presses.moveToCart)}
      {dialog === 'soldOut' && (
        <ItemUnavailableModal
          isVisible
          showContinueBtn
          showOutOfStockText
          hideErrorModal={closeModal}
          browseMenu={closeModal}
        />
      )}
    </View>
  );
}

/**
 * The column is reversed for priceFirst because the price comes second in the tree: the order on
 * screen changes without a second copy of the two texts.
 */
const styles = StyleSheet.create({
  card: {
    width: CARD_WIDTH,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
    backgroundColor: colors.WHITE,
  },
  picture: { width: '100%', height: 180 },
  lines: { gap: 2, padding: 14 },
  priceFirst: { flexDirection: 'column-reverse' },
  control: { height: 44, marginHorizontal: 14, marginBottom: 14 },
});
