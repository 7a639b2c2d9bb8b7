/*
 * The home page: the blocks that marketing has lined up for this kind of customer, the links that
 * arrive on its tab, and the search for the nearest open store. It has no slice of its own.
 */

// ---- Blocks that other pages draw too
export { LTOBannerComponent } from './blocks/LTOBannerComponent';
export { WelcomeMessageBanner } from './blocks/WelcomeMessageBanner';
