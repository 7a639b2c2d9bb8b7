import { useEffect, useState, type ReactNode } from 'react';
import { ActivityIndicator, Platform } from 'react-native';

import { colors } from '@/theme/colors';

interface LazyRenderProps {
  children: ReactNode;
  /** Milliseconds. */
  delay?: number;
}

/** Lets an Android phone open a page before it draws the page's long content. */
export function LazyRender({ children, delay = 5 }: LazyRenderProps) {
  const [isReady, setReady] = useState(Platform.OS !== 'android');
  useEffect(() => {
    if (isReady) return;
    const timer = setTimeout(() => setReady(true), delay);
    return () => clearTimeout(timer);
  }, [isReady, delay]);
  return isReady ? children : <ActivityIndicator size="large" color={colors.RED} />;
}
