import { LTOBannerComponent } from '@/features/home';
import { PromosComponent } from '@/features/offers';

/** The classic promotions page, which ends with the home page's offer of the month. */
export const PromosScreen = ({ isTab }: { isTab?: boolean }) => (
  <PromosComponent isTab={isTab} renderOffer={(fields) => <LTOBannerComponent {...fields} />} />
);
