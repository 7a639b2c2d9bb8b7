/** The parts of screens' headers: back and close buttons, titles and icons. */
export {
  VynHeaderCart,
  VynHeaderContainer,
  VynHeaderHamburger,
  VynHeaderIconContainer,
} from './icons';
export { headerStyles } from './HeaderIconButton';
export {
  VynHeaderBackButton,
  VynHeaderBackToCheckout,
  VynHeaderBackToPLP,
  VynHeaderCloseButton,
  VynHeaderCloseButtonCallback,
  VynHeaderCloseButtonDark,
  VynHeaderCloseButtonTwoFactor,
  VynHeaderCloseToHome,
  VynHeaderCloseToHomeScreen,
  VynReorderBackButton,
  VynReorderCloseButton,
} from './navigationButtons';
export { closeModal, navigateBack, type ReorderRecord } from './rules';
export { registerSignIn } from './signIn';
export {
  VYNDetailsHeaderTitle,
  VynHeaderRewardsAction,
  VynHeaderSelectPayment,
  VynHeaderTitle,
} from './titles';
