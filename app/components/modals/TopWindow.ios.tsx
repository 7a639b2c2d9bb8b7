import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { FullWindowOverlay } from 'react-native-screens';

import type { TopWindowProps } from './TopWindow';

/** A second window would wait here until the sheet that is open has closed. */
export const TopWindow = ({ children }: TopWindowProps) => (
  <FullWindowOverlay>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
  </FullWindowOverlay>
);
