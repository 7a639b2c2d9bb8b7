import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Modules reach from edge to edge; the page of examples has a margin. */
export const WholeWidth = ({ children }: { children: ReactNode }) => (
  <View style={{ marginHorizontal: -20 }}>{children}</View>
);
