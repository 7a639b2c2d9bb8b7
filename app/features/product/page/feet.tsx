/*
 * Provides the two feet of the product page. AddToCartBar sets the quantity on the shared product
 * object and shows the total on its button, while the add itself is left to onPress.
 * ChooseStorePanel records the product in the store and opens the choice of an order type.
 */
import { useDispatch, useSelector } from 'react-redux';

import { VynQuantityModifier } from '@/components/choices/VynQuantityModifier';
import { Txt } from '@/components/texts/Txt';
import { setFlagNonLocalizedAddCartAction, setHiddenCouponDisposition } from '@/features/basket';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { isNewBrand } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { ConfirmSelectionFloatingButton, Foot } from '../parts/ConfirmSelectionFloatingButton';
import { validateItemExclusionAndDisableAdd } from '../rules/exclusions';
import { writeMoney } from '../rules/prices';
import { disableAddToCartCTA } from './firstBasket';
import type { PDPParams } from './params';
import type { Product } from './useProduct';

interface Props {
  product: Product;
  params: PDPParams;
}

interface AddProps extends Props {
  isAdding: boolean;
  onPress: () => void;
  onMaximum: () => void;
}

/** How many, and the button that shows what the cart will charge for them. */
export function AddToCartBar({ product, params, isAdding, onPress, onMaximum }: AddProps) {
  const { quantity, limits, details } = product;
  const tenant = useTenant();
  const isClosed = useSelector((state: RootState) => disableAddToCartCTA(state));
  // Turns off both the quantity control and the button. The button has two further reasons of its
  // own: details that are absent and an add that is still running.
  const isOff = isClosed || product.isOutOfStock || product.soldOut.includes(product.itemId);
  // The total for the whole quantity: a unit price of 450 and a quantity of 2 write 900 as money.
  // A closed store shows no amount, and the spoken label is trimmed for that case.
  const price = isClosed ? '' : writeMoney(product.unitPrice * quantity, tenant);
  const addText = translate(isNewBrand ? 'add' : 'pdpAddToCart');
  // A recommended product is worded as an add even when the edit parameter is set.
  const openText = params.edit && !params.isFromRecommendation ? translate('saveChanges') : addText;
  const text = isClosed ? translate('storeClosedButtonText') : openText;

  // Serves both buttons, because it receives the new count and not a step. With a maximum of 5,
  // going from 4 to 5 stores 5 and then calls onMaximum. Without a maximum no count matches, and
  // for a recommended product the call is skipped.
  function addRemoveItem(count: number) {
    product.setQuantity(count);
    if (count === limits.maxPromoQuantity && !params.isFromRecommendation) onMaximum();
  }

  // An incomplete selection is passed as isInactive, apart from disabled, so the button can tell a
  // missing choice from a product that cannot be ordered. The quantity goes down to 1 where the
  // limits set no minimum.
  return (
    <Foot>
      <VynQuantityModifier
        quantity={quantity}
        onAdd={addRemoveItem}
        onRemove={addRemoveItem}
        productName={product.productName}
        maxQuantity={limits.maxPromoQuantity}
        minQuantity={limits.minPromoQuantity ?? 1}
        disabledAddToCart={isOff}
      />
      <ConfirmSelectionFloatingButton
        buttonText={text}
        price={price}
        accessibilityLabel={`${text} ${price}`.trim()}
        confirmSelection={onPress}
        disabled={isOff || !details || isAdding}
        isInactive={validateItemExclusionAndDisableAdd(product.exclusions, product.selection)}
      />
    </Foot>
  );
}

/** The product is remembered, so that the customer comes back to it with a store. */
export function ChooseStorePanel({ product, params }: Props) {
  const dispatch = useDispatch();
  // Both dispatches come before the pop-up, so what they record is in the store when it opens.
  function redirectToDispostionSelection() {
    // itemName carries the item's url and not its title. The key catergoryName is spelled as the
    // action expects it, so it has to be renamed in both places or not at all.
    dispatch(
      setFlagNonLocalizedAddCartAction({
        itemId: '',
        itemPrice: 0,
        setFlag: true,
        catergoryName: params.categoryName ?? '',
        itemName: product.item?.url ?? '',
      }),
    );
    dispatch(setHiddenCouponDisposition(true));
    navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);
  }
  return (
    <Foot
      above={
        <Txt look="label" isCentred>
          {translate('storeContainerText')}
        </Txt>
      }
    >
      <ConfirmSelectionFloatingButton
        buttonText={translate('chooseAStore')}
        accessibilityLabel={translate('chooseAStore')}
        confirmSelection={redirectToDispostionSelection}
      />
    </Foot>
  );
}
