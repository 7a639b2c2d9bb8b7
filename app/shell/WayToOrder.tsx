import { StyleSheet } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useWayToOrder } from '@/features/orders';
import { translate } from '@/utils/language/translation';

/** A link to an order that is being made, for pages that cover the app. */
export function WayToOrder() {
  const open = useWayToOrder();
  // Maintenance may cover the app before the texts have loaded.
  const text = translate('trackOrder', { defaultValue: '' });
  if (!open || !text) return null;
  return <ActionButton text={text} onPress={open} style={styles.button} testID="btn-wayToOrder" />;
}

const styles = StyleSheet.create({ button: { marginTop: 20 } });
