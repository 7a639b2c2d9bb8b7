import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';

import { giveFocusBack } from '@/platform/focus';
import { wantsNoMotion } from '@/platform/motion';
import { translate } from '@/utils/language/translation';

const DOUBLE_TAP_MILLIS = 500;

/** A double tap that has closed a window would go on to what lay beneath it. */
function keepDoubleTap(): void {
  const end = () => document.removeEventListener('click', stop, true);
  function stop(click: MouseEvent) {
    // The first tap of another one is meant for what is there now.
    if (click.detail < 2) return end();
    click.preventDefault();
    click.stopPropagation();
  }
  document.addEventListener('click', stop, true);
  setTimeout(end, DOUBLE_TAP_MILLIS);
}

/** Tells when a window's content has gone, which it does only after it has moved out. */
function Content({ children }: Pick<ModalProps, 'children'>) {
  useEffect(() => giveFocusBack, []);
  return children;
}

/**
 * A window belongs to its page. The browser's back key leaves both, which no phone's does, and must not
 * let the window stand over the page before.
 */
function useIsPageLeft(isOpen: boolean): boolean {
  const page = useContext(NavigationContext);
  const [isLeft, setLeft] = useState(false);
  useEffect(() => {
    if (!page || !isOpen) return;
    const listeners = [
      page.addListener('blur', () => setLeft(true)),
      page.addListener('focus', () => setLeft(false)),
    ];
    return () => {
      listeners.forEach((remove) => remove());
      setLeft(false);
    };
  }, [page, isOpen]);
  return isLeft;
}

/** What modals open in. Browsers call it a dialog, and every dialog has a name. */
export function ModalWindow({ accessibilityLabel, animationType, children, ...props }: ModalProps) {
  const isWanted = props.visible ?? true;
  const isPageLeft = useIsPageLeft(isWanted);
  const isOpen = isWanted && !isPageLeft;
  useEffect(() => (isOpen ? keepDoubleTap : undefined), [isOpen]);
  return (
    <Modal
      {...props}
      visible={isOpen}
      animationType={wantsNoMotion() ? 'none' : animationType}
      aria-label={accessibilityLabel || translate('dialogName')}
    >
      <Content>{children}</Content>
    </Modal>
  );
}
