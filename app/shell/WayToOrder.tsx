import { StyleSheet } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useWayToOrder } from '@/features/orders';
import { translate } from '@/utils/language/translation';

/** Whatever covers the app leaves a way to food that is being made. */
export function WayToOrder() {
  const open = useWayToOrder();
  // Maintenance may cover the app before it has its texts.
  const text = translate('trackOrder', { defaultValue: '' });
  if (!open || !text) return null;
  return <ActionButton text={text} onPress={open} style={styles.button} testID="btn-wayToOrder" />;
}

const styles = StyleSheet.create({ button: { marginTop: 20 } });
