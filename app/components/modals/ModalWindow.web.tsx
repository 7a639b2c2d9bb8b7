import { NavigationContext } from '@react-navigation/native';
import { type Ref, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';

import { keepDoubleTap } from '@/platform/doubleTap';
import { giveFocusBack } from '@/platform/focus';
import { wantsNoMotion } from '@/platform/motion';
import { translate } from '@/utils/language/translation';

type Animation = NonNullable<ModalProps['animationType']>;

const entrances: Record<Animation, Keyframe[]> = {
  none: [],
  slide: [{ transform: 'translateY(100%)' }, { transform: 'none' }],
  fade: [{ opacity: 0 }, { opacity: 1 }],
};
const entrance = { duration: 250, easing: 'cubic-bezier(0.215, 0.61, 0.355, 1)' };

/**
 * Brings a window in, and takes the keyboard from it as soon as it leaves. `Modal` by itself gives it
 * the keyboard only once it has come in, and leaves it there until it is out of sight.
 */
function useMovingDialog(isOpen: boolean, animation: Animation) {
  const ref = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const dialog = ref.current;
    const layer = dialog?.closest<HTMLElement>('body > *');
    if (!isOpen || !layer) return;
    layer.inert = false;
    dialog?.animate(entrances[animation], entrance);
    return () => {
      layer.inert = true;
      giveFocusBack();
    };
  }, [isOpen, animation]);
  return ref as Ref<unknown> as Ref<Modal>;
}

/** Once a window is out of sight `Modal` leads the keyboard back too, though it may have gone on. */
function KeepsFocus({ children }: Pick<ModalProps, 'children'>) {
  const focused = useRef<Element>(null);
  useLayoutEffect(
    () => () => {
      focused.current = document.activeElement;
    },
    [],
  );
  useEffect(
    () => () => (focused.current as HTMLElement | null)?.focus({ preventScroll: true }),
    [],
  );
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
export function ModalWindow({
  accessibilityLabel,
  animationType = 'none',
  visible = true,
  children,
  ...props
}: ModalProps) {
  const isPageLeft = useIsPageLeft(visible);
  const isOpen = visible && !isPageLeft;
  const animation = wantsNoMotion() ? 'none' : animationType;
  const dialog = useMovingDialog(isOpen, animation);
  useEffect(() => (isOpen ? keepDoubleTap : undefined), [isOpen]);
  return (
    <Modal
      {...props}
      ref={dialog}
      visible={isOpen}
      // Only the way out: see `useMovingDialog`.
      animationType={isOpen ? 'none' : animation}
      aria-label={accessibilityLabel || translate('dialogName')}
    >
      <KeepsFocus>{children}</KeepsFocus>
    </Modal>
  );
}
