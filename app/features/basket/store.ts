/*
 * Ties the basket's action types to the sagas that handle them and bundles them with the cart
 * reducer into one subsystem. Actions that change a basket, its lines or its coupons are
 * registered through `every`, so that two quick changes are both carried out. Reads of coupon
 * lists go through `latest`, since a newer request makes the older answer pointless. Two entries
 * also pass a `failure` action type; for the bulk quantity update it is the one named after the
 * single update.
 */
import * as types from '@/store/actionTypes';
import { defineSubsystem, every, latest } from '@/store/subsystem';

import * as basket from './sagas/basket';
import * as coupons from './sagas/coupons';
import * as lines from './sagas/lines';
import { cartReducer } from './slice/cartReducer';

/** None of these cancels another: each waits for its turn, and has its own result and callback. */
const basketWatchers = [
  every('createBasketsAction', types.CREATE_BASKETS_REQUEST, basket.createBasketsApiCall),
  every('basketDetailsSaga', types.BASKET_DETAILS, basket.basketDetails),
  every('deleteBasketsSaga', types.DELETE_BASKET, basket.deleteBasket),
  every('validateBasketSaga', types.VALIDATE_BASKET_REQUEST, basket.validateBasketApiCall),
  every(
    'updateCartWithStoreAndDispositionSaga',
    types.UPDATE_CART_WITH_STORE_AND_DISPOSITION,
    basket.updateStoreWithDispositionApiCall,
    { failure: types.UPDATE_CART_WITH_STORE_AND_DISPOSITION_FAILURE },
  ),
  every(
    'getOrderReadyDateTimeUpdate',
    types.ORDER_READY_DATETIME_UPDATE,
    basket.getOrderReadyDateTimeUpdateCall,
  ),
  every('updateCustomerIDForBasketSaga', types.UPDATE_CUSTOMER_ID, basket.updateCustomerID),
  every(
    'addVynFoodDonationActionSaga',
    types.ADD_VYN_FOOD_DONATION,
    basket.addVynFoodDonationApiCall,
  ),

  every('addItemToCartSaga', types.ADD_ITEM_TO_CART, lines.addItemToCart),
  every('updateItemQuantitySaga', types.UPDATE_ITEM_QUANTITY, lines.updateItemQuantity),
  every(
    'bulkupdateItemQuantitySaga',
    types.BULK_UPDATE_ITEM_QUANTITY,
    lines.bulkupdateItemQuantity,
    {
      failure: types.UPDATE_ITEM_QUANTITY_FAILURE,
    },
  ),
  every('updateLineItemSaga', types.UPDATE_LINE_ITEM, lines.updateLineItem),
  every('removeLineItemSaga', types.REMOVE_LINE_ITEM, lines.removeLineItem),
  every(
    'removeMultipleLineItemSaga',
    types.REMOVE_MULTIPLE_LINE_ITEM,
    lines.removeMultipleLineItem,
  ),
  every('removeAllItemSaga', types.REMOVE_All_ITEM, lines.removeAllItem),

  every('applyCouponActionSaga', types.APPLY_COUPONS, coupons.applyCouponAPICall),
  every('removeCouponActionSaga', types.REMOVE_COUPONS, coupons.removeCouponAPICall),
];

/**
 * These read coupons and change nothing in the basket, which is why they can be kept apart from
 * the list above. Applying or removing a coupon belongs in that list, because dropping one of
 * those requests would lose a change the customer made.
 */
const couponWatchers = [
  latest(
    'getApplicableCouponsActionSaga',
    types.GET_APPLICABLE_COUPONS,
    coupons.getApplicableCoupons,
  ),
  latest(
    'getNonLocalisedCouponsSaga',
    types.GET_NON_LOCALISED_COUPON,
    coupons.getNonLocalisedCoupons,
  ),
  latest(
    'getLoggedinNonLocalizedCouponSaga',
    types.GET_LOGGEDIN_NON_LOCALISED_COUPON,
    coupons.getLoggedNonLocalizedCoupon,
  ),
  latest(
    'getAllPrivateCouponsActionSaga',
    types.GET_ALL_PRIVATE_COUPONS,
    coupons.getAllPrivateCouponsApiCall,
  ),
  latest('getHiddenCouponSaga', types.GET_HIDDEN_COUPON_DETAILS, coupons.getHiddenCouponApiCall),
];

/**
 * The two lists are spread into one flat array of watchers. `itemUpdatedSaga` listens to a success
 * action rather than a request, so it runs after an item has reached the cart, and with `latest` a
 * further success takes over from the one before.
 */
export const basketSubsystem = defineSubsystem({
  name: 'basket',
  slices: { cartReducer },
  watchers: [
    ...basketWatchers,
    ...couponWatchers,
    latest('itemUpdatedSaga', types.ITEM_UPDATED_TO_CART_SUCCESS, lines.lowerItemUpdated),
  ],
});
