import { useDispatch } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { openActiveOrder, useOrderUnderWay } from '@/features/orders';
import { translate } from '@/utils/language/translation';

/** Whatever covers the app leaves a way to food that is being made. */
export function WayToOrder() {
  const dispatch = useDispatch();
  const { order, isGuest } = useOrderUnderWay();
  if (!order) return null;
  return (
    <ActionButton
      text={translate('trackOrder')}
      onPress={() => openActiveOrder(dispatch, order, isGuest)}
      testID="btn-wayToOrder"
    />
  );
}
