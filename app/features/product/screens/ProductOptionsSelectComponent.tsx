/*
 * Shows all of a product's options on one scrolling screen, with a quantity control and a confirm
 * button below. `useOptions` holds the state and the actions; the screen turns them into header,
 * button text and price. `sectionsOf` flattens the nested selection, so an option's own groups
 * appear as further sections once it is chosen and vanish when it is not. Until the details are
 * there, a pending notice with a retry stands above the list.
 */
import { useLayoutEffect } from 'react';
import { ScrollView, View } from 'react-native';

import { VynQuantityModifier } from '@/components/choices/VynQuantityModifier';
import { VynHeaderCloseButton, VynHeaderTitle } from '@/components/header';
import { tabNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

import { ItemUnavailableModal } from '../adding/ItemUnavailableModal';
import { ProductCustomizationAccordion } from '../options/ProductCustomizationAccordion';
import { type OptionsParams, useOptions } from '../options/useOptions';
import { ConfirmSelectionFloatingButton, Foot } from '../parts/ConfirmSelectionFloatingButton';
import { DetailsPending } from '../parts/DetailsPending';
import { looks } from '../parts/looks';
import { RunOutNotice, useLimitToast } from '../parts/useLimitToast';
import { writeMoney } from '../rules/prices';
import { sectionsOf } from '../rules/sections';

/** A product's options without its page: for a card's plus, and for the edit of a line. */
export default function ProductOptionsSelectComponent(
  props: ScreenProps<OptionsParams | undefined>,
) {
  const { navigation, route } = props;
  const params = route.params ?? {};
  const tenant = useTenant();
  // The toast for the promotion's maximum goes to the quantity control, and the remaining
  // functions to `useOptions`. All of them come from one hook, whose single `toast` is rendered
  // below and hides the notice about sold-out options while it shows.
  const { toast, renderPromoMaxToast, ...toasts } = useLimitToast();
  const options = useOptions(params, toasts);
  const { details, quantity, limits } = options;

  // The details may arrive after the first render, so the name is a dependency of the header
  // effect and the title follows it.
  const name = displayNameOf(details);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VynHeaderTitle headerTitle={name} isProductName />,
      headerRight: () => <VynHeaderCloseButton isNavigateBack />,
    });
  }, [navigation, name]);

  // An edit reads as an update only when the screen was opened from the Order or Cart tab; an edit
  // from elsewhere has the same text as adding.
  const isFromTab =
    params.screenName === tabNavigation.Order || params.screenName === tabNavigation.Cart;
  const text = translate(params.edit && isFromTab ? 'updateCart' : 'addToCart');
  // The price of one, with its options, times the quantity: 450 and a quantity of 2 give 900. The
  // button's accessibility label repeats this same text.
  const price = writeMoney(options.unitPrice * quantity, tenant);
  return (
    <View style={looks.screen}>
      <ScrollView testID="productOptions">
        {!details && <DetailsPending hasFailed={options.hasFailed} retry={options.retry} />}
        <ProductCustomizationAccordion
          accordionList={sectionsOf(options.selection)}
          exclusions={options.exclusions}
          onPress={options.checkBoxClicked}
        />
      </ScrollView>
      {!toast && <RunOutNotice options={options.ranOut} />}
      <Foot>
        <VynQuantityModifier
          quantity={quantity}
          totalCount={options.totalCount}
          productName={name}
          maxQuantity={limits.maxPromoQuantity}
          minQuantity={limits.minPromoQuantity ?? 1}
          renderMaxLimitToast={renderPromoMaxToast}
          onAdd={options.addRemoveItem}
          onRemove={options.addRemoveItem}
        />
        <ConfirmSelectionFloatingButton
          buttonText={text}
          price={price}
          accessibilityLabel={`${text} ${price}`}
          disabled={options.isOff}
          isInactive={options.isIncomplete}
          confirmSelection={options.onConfirmSelection}
        />
      </Foot>
      {toast}
      {options.dialogs}
      <ItemUnavailableModal
        isVisible={options.wasSoldOut}
        showContinueBtn
        showOutOfStockText
        hideErrorModal={options.hideSoldOut}
        browseMenu={options.hideSoldOut}
      />
    </View>
  );
}
