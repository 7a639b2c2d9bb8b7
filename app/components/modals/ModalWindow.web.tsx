import { useEffect } from 'react';
import { Modal, type ModalProps } from 'react-native';

import { translate } from '@/utils/language/translation';

const DOUBLE_TAP_MILLIS = 500;

/** A double tap that has closed a window would go on to what lay beneath it. */
function keepDoubleTap(): void {
  const stop = (click: MouseEvent) => {
    if (click.detail < 2) return;
    click.preventDefault();
    click.stopPropagation();
  };
  document.addEventListener('click', stop, true);
  setTimeout(() => document.removeEventListener('click', stop, true), DOUBLE_TAP_MILLIS);
}

/** What modals open in. Browsers call it a dialog, and every dialog has a name. */
export function ModalWindow({ accessibilityLabel, ...props }: ModalProps) {
  const isOpen = props.visible ?? true;
  useEffect(() => (isOpen ? keepDoubleTap : undefined), [isOpen]);
  return <Modal {...props} aria-label={accessibilityLabel || translate('dialogName')} />;
}
