import { createElement, type ComponentType } from 'react';

/* eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would be a copy */
const kit = require('react-native') as Record<
  string,
  ComponentType<{ allowFontScaling?: boolean }>
>;

/**
 * Texts keep the size that they were designed in, whatever the phone's own text size. Neither kind
 * of text has a setting for all of its kind, so each is replaced by one with another default.
 */
for (const name of ['Text', 'TextInput']) {
  const Original = kit[name];
  const FixedSize = (props: object) =>
    createElement(Original, { allowFontScaling: false, ...props });
  // Libraries ask a field which one has the focus.
  Object.assign(FixedSize, Original, { displayName: name });
  Object.defineProperty(kit, name, { configurable: true, enumerable: true, value: FixedSize });
}
