import {
  SET_ON_PRE_30_MIN_POPUP_SCREENCHECK,
  SET_ON_PRE_45_MIN_POPUP_SCREENCHECK,
  SHOW_DISPOSITION_MODAL,
  UNLOCK_SECRET_MENU,
} from '@/store/actionTypes';

/** What the root component tells features, as plain actions: it loads none of them for it. */

export const setOnPre45MinPOPUP = (isFromPre: boolean) => ({
  type: SET_ON_PRE_45_MIN_POPUP_SCREENCHECK,
  isFromPre,
});

export const setOnPre30MinPOPUP = (isMin: boolean) => ({
  type: SET_ON_PRE_30_MIN_POPUP_SCREENCHECK,
  isMin,
});

export const setShowDispositionModal = (showModal: boolean) => ({
  type: SHOW_DISPOSITION_MODAL,
  showModal,
});

export const unlockSecretMenu = (isUnlocked: boolean) => ({
  type: UNLOCK_SECRET_MENU,
  payload: isUnlocked,
});
