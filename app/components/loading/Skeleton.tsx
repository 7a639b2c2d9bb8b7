import { useEffect, useState } from 'react';
import { Animated, type DimensionValue, type ViewProps } from 'react-native';

import { hiddenFromReaders } from '../accessibility';

interface Props extends ViewProps {
  count?: number;
  /** A numeric width then is the diameter. */
  circle?: boolean;
  width?: DimensionValue;
  height?: DimensionValue;
  color?: string;
  borderRadius?: number;
  /** Between several blocks. */
  spacing?: number;
}

const FAINT = 0.3;

/** Breathes on the native side, so that work in the app does not make it stutter. */
function usePulse() {
  const [opacity] = useState(() => new Animated.Value(FAINT));
  useEffect(() => {
    const fade = (toValue: number, duration: number) =>
      Animated.timing(opacity, { toValue, duration, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([fade(1, 500), fade(FAINT, 800)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return opacity;
}

/** A pulsing block in the place of a text or picture that is on its way. */
export function Skeleton({
  count = 1,
  circle = false,
  width = '100%',
  height = 14,
  color = '#ebebeb',
  borderRadius = 4,
  spacing = 10,
  style,
  ...rest
}: Props) {
  const opacity = usePulse();
  const shape =
    circle && typeof width === 'number'
      ? { width, height: width, borderRadius: width / 2 }
      : { width, height, borderRadius };
  return Array.from({ length: count }, (_, index) => (
    <Animated.View
      key={index}
      style={[
        shape,
        { backgroundColor: color, opacity },
        index < count - 1 && { marginBottom: spacing },
        style,
      ]}
      {...hiddenFromReaders}
      {...rest}
    />
  ));
}
