import { Modal, type ModalProps } from 'react-native';

import { translate } from '@/utils/language/translation';

/** What modals open in. Browsers call it a dialog, and every dialog has a name. */
export const ModalWindow = ({ accessibilityLabel, ...props }: ModalProps) => (
  <Modal {...props} aria-label={accessibilityLabel || translate('dialogName')} />
);
