import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

interface Leaving {
  isEdit?: boolean;
  /** The address was that of an order on its way: the customer goes back to following it. */
  isTracking: boolean;
  showDeliveryToast?: () => void;
}

/** After an address was saved: back to where the form was opened, which then says so. */
export function leaveForm({ isEdit = false, isTracking, showDeliveryToast }: Leaving): void {
  if (isTracking) {
    navigation.navigateBack();
    showDeliveryToast?.();
  } else {
    navigation.navigate(stackNavigation.AddressComponent, { isEdit, isSuccess: true });
  }
}
