import * as types from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

/** Nothing of it is kept on the device: each run of the app starts locked. */
interface SecretMenuState {
  /** The animation of the unlocking fills the screen. */
  showSecretMenu: boolean;
  unlockedSecretMenu: boolean;
  displaySecretMenuBanner: boolean;
  /** Height of the listing's bars, below which the banner stands; 0 until measured. */
  nativeDeviceHeight: number;
}

declare module '@/store/types' {
  interface RootState {
    SecretMenuReducer: SecretMenuState;
  }
}

const initialState: SecretMenuState = {
  showSecretMenu: false,
  unlockedSecretMenu: false,
  displaySecretMenuBanner: false,
  nativeDeviceHeight: 0,
};

export const SecretMenuReducer = reducerFrom(initialState, {
  [types.SHOW_SECRET_MENU]: (_, { payload }: { payload: boolean }) => ({ showSecretMenu: payload }),
  [types.UNLOCK_SECRET_MENU]: (_, { flag }: { flag: boolean }) => ({ unlockedSecretMenu: flag }),
  [types.TOGGLE_SECRET_MENU]: (_, { flag }: { flag: boolean }) => ({
    displaySecretMenuBanner: flag,
  }),
  [types.REGISTER_NATIVE_HEIGHT]: (_, { height }: { height: number }) => ({
    nativeDeviceHeight: height,
  }),
});
