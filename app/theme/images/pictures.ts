import type { Picture } from './types';

/** The raster pictures, with the names of their files. */
export const pictures = {
  menu: require('@/assets/images/rectangle.png') as Picture,
  dollarImage: require('@/assets/images/Dollar.png') as Picture,
  basket: require('@/assets/images/basket.png') as Picture,
  marketing: require('@/assets/images/feature_sandwich.png') as Picture,
  headerText: require('@/assets/images/headerText.png') as Picture,
  placeHolder1: require('@/assets/images/placeholder1.png') as Picture,
  greenTick: require('@/assets/images/greenTick.png') as Picture,
  grayTick: require('@/assets/images/grayTick.png') as Picture,
  subtract: require('@/assets/images/subtract.png') as Picture,
  promosAndRewards: require('@/assets/images/promosAndRewards.png') as Picture,
  modifier: require('@/assets/images/modifier.png') as Picture,
  vynLoaderGif: require('@/assets/images/VYN_Loader_Gif_Transparent_600x600.gif') as Picture,
  vynLoaderAUGif: require('@/assets/images/Rolling-1s-200px.gif') as Picture,
  postorderGray: require('@/assets/images/postOrderGray.png') as Picture,
  postorderWhite: require('@/assets/images/postOrderWhite.png') as Picture,
  postorderWhiteForDown: require('@/assets/images/postorderWhiteForDown.png') as Picture,
  postorderWhiteForUp: require('@/assets/images/postorderWhiteForUp.png') as Picture,
  orderRecieptBlackBorder: require('@/assets/images/orderRecieptBlackBorder.png') as Picture,
  postOrderRed: require('@/assets/images/postOrderRed.png') as Picture,
  loading: require('@/assets/images/loading.png') as Picture,
  OrderTrackingBorder: require('@/assets/images/OrderTrackingWhiteBg.png') as Picture,
  inactiveProgress: require('@/assets/images/inactiveProgress.png') as Picture,
  subtractPromos: require('@/assets/images/subtractPromos.png') as Picture,
  subtractConditions: require('@/assets/images/subtractConditions.png') as Picture,
  popFriesPNG: require('@/assets/images/pop_fries.png') as Picture,
  featuredMealpng: require('@/assets/images/featuredMealpng.png') as Picture,
  ctflPreviewIcon: require('@/assets/images/ctfl_preview.png') as Picture,
  rewardTextImage: require('@/assets/images/rewardText.png') as Picture,
  crownImage: require('@/assets/images/crown.png') as Picture,
  deliveryScooter: require('@/assets/images/deliveryScooter.png') as Picture,
  toastImage: require('@/assets/images/toastVYN.png') as Picture,
};

/** Pictures that texts name as if the phone's own app package carried them. */
export const packagePictures: Readonly<Record<string, Picture | undefined>> = {
  vyn_logo: require('@/assets/images/vyn_logo.png') as Picture,
  google_pay: require('@/assets/images/google_pay.png') as Picture,
};
