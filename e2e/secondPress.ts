/**
 * Buttons are off while something loads, and after a pause the app loads a lot. A test looks whether a button
 * is on, and presses it a moment later: by then it can be off. A customer sees that it is grey, and presses
 * once more when it is on again. Who has just pressed the same button does not: that is a double press, which
 * must count once.
 *
 * Only for tests that need it (`pressesAgain`): it also hides a press that the app loses.
 *
 * As text, because the browser runs it.
 */
export const secondPress = `{
  let last;
  addEventListener('click', ({ target }) => (last = target.closest('button')), true);
  addEventListener('pointerup', ({ target }) => {
    const button = target.closest?.('button:disabled');
    if (!button || button === last) return;
    new MutationObserver((_, observer) => {
      if (button.disabled) return;
      observer.disconnect();
      if (button.isConnected) button.click();
    }).observe(button, { attributeFilter: ['disabled'] });
  }, true);
}`;
