/** Kinds of alerts and messages. */
export const status = {
  success: 'success',
  warning: 'warning',
  error: 'error',
  pending: 'pending',
} as const;

export const accessibilityRoles = {
  button: 'button',
  text: 'text',
  image: 'image',
  /**
   * No platform knows a role of this kind, and Android fails on one that it does not know. It is a
   * button whose state tells whether it is expanded.
   */
  accordian: 'button',
  checkbox: 'checkbox',
  header: 'header',
  link: 'link',
  radio: 'radio',
  alert: 'alert',
  switch: 'switch',
} as const;

export const autoCapitalizeType = {
  characters: 'characters',
  words: 'words',
  sentences: 'sentences',
  none: 'none',
} as const;
