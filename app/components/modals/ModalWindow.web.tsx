import { NavigationContext } from '@react-navigation/native';
import { type Ref, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';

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

const unseen = (event: Event) => event.stopImmediatePropagation();

/**
 * `Modal` gives the focus back to where it was at the opening, but only when its closing animation
 * has ended: by then somebody may be typing into another field. So the focus is inside before
 * `Modal` looks, at the edge where it keeps the Tab key in. The windows below must not see that, for
 * they would take the focus back.
 */
function enter(layer: HTMLElement): void {
  if (layer.contains(document.activeElement)) return;
  window.addEventListener('focus', unseen, true);
  layer.querySelector<HTMLElement>('[tabindex]')?.focus({ preventScroll: true });
  window.removeEventListener('focus', unseen, true);
}

/**
 * Animates a window, and moves the focus into it at once and out of it as soon as it closes.
 * `Modal` by itself does both only when its animation has ended.
 */
function useMovingDialog(isOpen: boolean, animation: Animation) {
  const ref = useRef<HTMLElement>(null);
  useLayoutEffect(() => {
    const dialog = ref.current;
    const layer = dialog?.closest<HTMLElement>('body > *');
    if (!isOpen || !layer) return;
    layer.inert = false;
    enter(layer);
    dialog?.animate(entrances[animation], entrance);
    return () => {
      layer.inert = true;
      giveFocusBack();
    };
  }, [isOpen, animation]);
  return ref as Ref<unknown> as Ref<Modal>;
}

/**
 * Hides a window while its page is not in front. The browser's back button leaves the page and the
 * window at once, and the window must not stay over the page before.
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

/** The window of all modals. Browsers treat it as a dialog, and every dialog needs a name. */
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
  return (
    <Modal
      {...props}
      ref={dialog}
      visible={isOpen}
      // Only for closing: `useMovingDialog` animates the opening.
      animationType={isOpen ? 'none' : animation}
      aria-label={accessibilityLabel || translate('dialogName')}
    >
      {children}
    </Modal>
  );
}
