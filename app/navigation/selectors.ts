import type { RootState } from '@/store/types';

/* What navigation reads of slices that belong to features; any of them may be empty. */

export const selectFollowedOrder = (state: RootState) => state.postOrderReducer?.orderAccepted;

export const selectShowsPromos = (state: RootState) => state.cartReducer?.showPromos;

export const selectIsSecretMenuOpen = (state: RootState) => state.SecretMenuReducer?.showSecretMenu;

export const selectIsNewCustomer = (state: RootState) => state.profileReducer?.isNewCustomer;

export const selectIsSessionExpired = (state: RootState) => state.authReducer?.userSessionExpired;
