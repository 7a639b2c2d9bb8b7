import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';

const MILLIS = 600;

/**
 * Takes the taps on a sheet that comes up by itself, until people can have seen it: they were meant for what
 * lay there before. It touches nothing, so the presses of keyboards and screen readers get through.
 */
export function FirstLook() {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), MILLIS);
    return () => clearTimeout(timer);
  }, []);
  // On phones only a view that exists by itself takes taps.
  return isOver ? null : (
    <View style={StyleSheet.absoluteFill} collapsable={false} {...hiddenFromReaders} />
  );
}
