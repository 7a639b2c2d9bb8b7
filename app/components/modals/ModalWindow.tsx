import { Modal, type ModalProps } from 'react-native';

import { wantsNoMotion } from '@/platform/motion';

/** What modals open in. */
export const ModalWindow = ({ animationType, ...props }: ModalProps) => (
  <Modal {...props} animationType={wantsNoMotion() ? 'none' : animationType} />
);
