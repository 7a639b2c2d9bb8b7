/*
 * South Africa's missions and rewards. Missions and progress come as the marketing platform's cards,
 * vouchers and deals as the member's private coupons. Its pages stand in the promotions tab.
 */

export { CleanLoyaltyRewards } from './components/CleanLoyaltyRewards';
export { OnboardingModal } from './components/OnboardingModal';
