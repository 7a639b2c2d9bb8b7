import { StyleSheet, View } from 'react-native';

/** What a thumb hits without looking. */
const THUMB = 44;

interface Props {
  /** The sides of what is drawn; a side left out is long enough. */
  height?: number;
  width?: number;
}

/**
 * Inside a small touchable: lets it be hit as far out as a thumb needs, without taking room in the
 * layout. Unlike a touchable's `hitSlop`, browsers know it too.
 */
export function TouchReach({ height = THUMB, width = THUMB }: Props) {
  const vertical = Math.min(0, (height - THUMB) / 2);
  const horizontal = Math.min(0, (width - THUMB) / 2);
  return (
    <View
      style={[
        styles.reach,
        { top: vertical, bottom: vertical, left: horizontal, right: horizontal },
      ]}
    />
  );
}

const styles = StyleSheet.create({ reach: { position: 'absolute' } });
