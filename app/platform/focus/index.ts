/** Phones move a screen reader's focus by themselves, or through `useScreenReaderFocus`. */
export function followFocus(_page?: { key: string }): void {}
export function focusPage(_page?: { key: string }): void {}
export function giveFocusBack(): void {}
