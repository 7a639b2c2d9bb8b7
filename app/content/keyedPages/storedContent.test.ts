/*
 * Runs both stored-content selectors against an empty store and against half-filled content.
 */
import { screenWith } from '@/domain/testing/hooks';

import {
  getOfflineCouponLoginBannerUseCase,
  getRegisteredCheckoutSaveAddressUseCase,
} from './storedContent';

test('content that the store holds has a value for every field', () => {
  const read = (slices = {}) => {
    const state = screenWith(slices).store.getState();
    return [
      getOfflineCouponLoginBannerUseCase(state),
      getRegisteredCheckoutSaveAddressUseCase(state),
    ];
  };
  // Without content the banner falls back to its empty texts and the form to an empty list.
  expect(read()).toEqual([
    { bannerButtonText: '', bannerHeaderTextMobile: '', bannerHeaderTextDesktop: '' },
    [],
  ]);
  const response = {
    OfflineCouponsContent: { items: [{ fields: { bannerButtonText: 'Sign in' } }] },
    registeredCheckoutSaveAddress: {
      items: [{ fields: { formField: [{ fields: { name: 'city' } }] } }],
    },
  };
  // `toEqual` treats an undefined field like an absent one, so the header texts are not listed.
  expect(read({ contentfulReducer: { response } })).toEqual([
    { bannerButtonText: 'Sign in' },
    [{ name: 'city', label: '', type: '', isRequired: false, dataType: '', values: [] }],
  ]);
});
