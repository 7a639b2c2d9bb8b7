import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { openActiveOrder, useOrderUnderWay } from '@/features/orders';
import { translate, useLanguage } from '@/utils/language/translation';

/** Whatever covers the app leaves a way to food that is being made. */
export function WayToOrder() {
  const dispatch = useDispatch();
  const { order, isGuest } = useOrderUnderWay();
  useLanguage();
  // Maintenance may cover the app before it has its texts.
  const text = translate('trackOrder', { defaultValue: '' });
  if (!order || !text) return null;
  return (
    <ActionButton
      text={text}
      onPress={() => openActiveOrder(dispatch, order, isGuest)}
      style={styles.button}
      testID="btn-wayToOrder"
    />
  );
}

const styles = StyleSheet.create({ button: { marginTop: 20 } });
