/*
 * Lays out the product page and ties its parts to one product object. useProduct yields that
 * object, the children read it and report changes through its callbacks, and useAddToCart takes
 * the same object and returns the press handler, the dialogs and the add-ons flag. Parts that need
 * the item wait until it exists, and DetailsPending stands in while the details are absent. The
 * foot holds either the add button or, without a store, the way to choose one.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { useSelector } from 'react-redux';

import { VynHeaderTitle } from '@/components/header';
import { LocalDispositionStarter } from '@/features/orderType';
import { stackNavigation, tabNavigation } from '@/routes/names';
import routes from '@/routes/navigation';
import { selectBasket, selectStoreId } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';

import { ItemUnavailableModal } from '../adding/ItemUnavailableModal';
import { PDPAddOnsComponent } from '../addOns/PDPAddOnsComponent';
import { PDPUpsellComponent } from '../carousel/PDPUpsellComponent';
import { PDPCustomization } from '../groups/PDPCustomization';
import { DetailsPending } from '../parts/DetailsPending';
import { looks } from '../parts/looks';
import { RunOutNotice, useLimitToast } from '../parts/useLimitToast';
import { firstIncompleteGroup, hasWrongCount } from '../rules/exclusions';
import { upsellOf } from '../rules/recommendations';
import { Banner } from './Banner';
import { AddToCartBar, ChooseStorePanel } from './feet';
import type { PDPParams } from './params';
import { PDPHeroComponent } from './PDPHeroComponent';
import { PDPInsideYourMealComponent } from './PDPInsideYourMealComponent';
import { Sizes } from './Sizes';
import { LegalTexts, NutritionLink } from './smallPrint';
import { useAddToCart } from './useAddToCart';
import { useArrival } from './useArrival';
import { useProduct } from './useProduct';

/** Opens the menu without the notice that the store is closed: only this dish has run out. */
const backToMenu = () => routes.navigate(tabNavigation.Order);

/** One product: what it is, the choices that it leaves, and the way into the basket. */
export function PDPComponent({ params }: { params: PDPParams }) {
  const navigation = useNavigation();
  // A page further down the navigation stack stays mounted. Without this check its unavailable
  // dialog could open over another screen.
  const isFocused = useIsFocused();
  const product = useProduct(params);
  const { item, details, productName, selection, exclusions } = product;
  // Decides whether the sizes and the order header may appear and which of the two feet is
  // rendered.
  const hasStore = useSelector(selectStoreId) !== '';
  const showsOrder = useTenantValue('componentOptions.app.pdp.showDispositionHeaderFlag', false);
  // The basket is an input as well, so the suggestions are worked out again when its contents
  // change.
  const upsell = upsellOf(details, useSelector(selectBasket));
  // While a toast is present, RunOutNotice is held back, so the two are not rendered together.
  // optionIsOut goes on to useAddToCart, which lets a failed add report through the same toast
  // state.
  const { toast, setLimitToast, renderPromoMaxToast, askForChoice, optionIsOut } = useLimitToast();
  useArrival(product, params);

  // A layout effect puts the name into the header before the screen is painted. It runs again when
  // the name changes, since the header function keeps the name it was created with.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VynHeaderTitle headerTitle={productName} isProductName />,
    });
  }, [navigation, productName]);

  const scroll = useRef<ScrollView>(null);
  // The origin for measuring a group's position. Its view has collapsable set to false because
  // Android may otherwise drop a view that only groups others, and there would be nothing native
  // to measure against.
  const content = useRef<View>(null);
  // PDPCustomization receives this ref with the key of the first incomplete group. It can be null
  // when no such group is mounted, hence the optional call in the handler below.
  const incomplete = useRef<View>(null);
  // The last argument handles a group that still needs a choice: a wrong count brings up a
  // message, and the page scrolls to the group. The position is measured within the content and
  // not on the screen, so it can serve as a scroll offset directly. A group 640 points below the
  // content's top gives y = 640, however far the page is already scrolled.
  const adding = useAddToCart(product, params, optionIsOut, (group) => {
    if (hasWrongCount(group)) askForChoice(group);
    if (!content.current) return;
    incomplete.current?.measureLayout(content.current, (_x, y) => scroll.current?.scrollTo({ y }));
  });

  // The foot, the toast and the dialogs stand outside the scroll view, so they keep their place
  // while the content moves.
  return (
    <View style={looks.screen}>
      <ScrollView ref={scroll} overScrollMode="never" testID="productPage">
        <View ref={content} collapsable={false}>
          {hasStore && showsOrder && <LocalDispositionStarter />}
          {item && (
            <>
              <PDPHeroComponent
                data={item}
                itemName={productName}
                price={product.price}
                promotion={product.promotion}
                hasStore={hasStore}
              />
              <NutritionLink content={item.content} />
              {hasStore && <Sizes {...product} />}
              <Banner
                product={product}
                hasStore={hasStore}
                isFromLink={params.isNavigatedFromDeepLink}
              />
              <PDPInsideYourMealComponent data={item} />
            </>
          )}
          {!details && <DetailsPending hasFailed={product.hasFailed} retry={product.retry} />}
          <PDPCustomization
            accordionList={selection}
            initialData={product.defaults}
            productTitle={productName}
            exclusions={exclusions}
            onChange={product.change}
            setLimitToast={setLimitToast}
            target={{ groupKey: firstIncompleteGroup(exclusions, selection)?.key, ref: incomplete }}
          />
          {item && <LegalTexts />}
          {upsell.length > 0 && (
            <PDPUpsellComponent
              isFromCustomerRecommendation={false}
              data={upsell}
              route={stackNavigation.PDP}
              showCount={false}
              isFromPdp
              selectedItem={item}
            />
          )}
        </View>
      </ScrollView>
      {!toast && <RunOutNotice options={product.ranOut} />}
      {item &&
        (hasStore ? (
          <AddToCartBar
            product={product}
            params={params}
            isAdding={adding.isAddingToCart}
            onPress={adding.onPressAddToCart}
            onMaximum={renderPromoMaxToast}
          />
        ) : (
          <ChooseStorePanel product={product} params={params} />
        ))}
      {toast}
      {adding.dialogs}
      <ItemUnavailableModal
        isVisible={isFocused && product.isGone}
        hideErrorModal={backToMenu}
        browseMenu={backToMenu}
      />
      {adding.showsAddOns && (
        <PDPAddOnsComponent itemDetails={details} hideIndulgetAddOns={adding.hideIndulgetAddOns} />
      )}
    </View>
  );
}
