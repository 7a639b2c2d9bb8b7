import type { ReactNode } from 'react';

import { ModalWindow } from './ModalWindow';

export interface TopWindowProps {
  accessibilityLabel: string;
  onRequestClose: () => void;
  children: ReactNode;
}

/** Lies above all sheets that are open. It is there for as long as it is drawn. */
export const TopWindow = (props: TopWindowProps) => (
  <ModalWindow animationType="none" transparent visible {...props} />
);
