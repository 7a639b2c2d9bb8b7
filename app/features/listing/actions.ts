import type { CmsClient, CmsQuery, CmsUser } from '@/content/entries';
import * as types from '@/store/actionTypes';

// ---- The secret menu

/** True while the animation of the unlocking fills the screen, and hides the tab bar. */
export const getSecretMenuShow = (payload: boolean) => ({ type: types.SHOW_SECRET_MENU, payload });

export const toggleSecretMenuBanner = (flag: boolean) => ({ type: types.TOGGLE_SECRET_MENU, flag });

export const unlockSecretMenu = (flag: boolean) => ({ type: types.UNLOCK_SECRET_MENU, flag });

/**
 * How far below the listing's top the banner stands.
 * @public
 */
export const registerNativeDeviceHeight = (height: number) => ({
  type: types.REGISTER_NATIVE_HEIGHT,
  height,
});

// ---- What the CMS says about the listing

interface ContentRequest {
  object?: CmsClient;
  contentFull: CmsQuery;
  userParams?: CmsUser;
}

export const getContentPlpDisclaimer = (payload: ContentRequest) => ({
  type: types.GET_PLP_DISCLAIMER,
  payload,
});

export const getContentPlpUIFlags = (payload: ContentRequest) => ({
  type: types.GET_PLP_UI_FLAGS,
  payload,
});
