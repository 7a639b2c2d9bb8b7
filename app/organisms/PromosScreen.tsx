import { PromosComponent } from '@/features/offers';

/** The classic promotions page. */
export const PromosScreen = ({ isTab }: { isTab?: boolean }) => <PromosComponent isTab={isTab} />;
