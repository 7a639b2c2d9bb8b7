import type { ComponentType } from 'react';

interface ToastProps {
  /** An item was just added. */
  isToastShow: boolean;
}

let Toast: ComponentType<ToastProps> = () => null;

/** The cart is a higher layer: it registers here what screens show as its floating bar. */
export function registerAddToCartToast(component: ComponentType<ToastProps>): void {
  Toast = component;
}

const showAddToCartToastComponent = () => <Toast isToastShow />;
const hideAddToCartToastComponent = () => <Toast isToastShow={false} />;

/** The floating cart bar of a screen; it hides itself while the basket is empty. */
export const showToast = (isItemAdded: boolean) =>
  isItemAdded ? showAddToCartToastComponent() : hideAddToCartToastComponent();
