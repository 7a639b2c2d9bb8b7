import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

import { KioskLoginBanner } from './KioskLoginBanner';

const doNothing = () => undefined;

/** The block for the head of a member's home page. */
export function KioskLoginScreen() {
  return (
    <KioskLoginBanner
      onQRCodePress={() =>
        navigation.navigate(stackNavigation.LoyaltyQRScanner, { onScanSuccess: doNothing })
      }
      onEnterCodePress={() => navigation.navigate(stackNavigation.LoyaltyEnterCode)}
    />
  );
}
