import { type ComponentType, createContext, createElement, type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { drawnFace, type Face } from '@/theme/drawnFace';

interface Props {
  allowFontScaling?: boolean;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

/* eslint-disable-next-line @typescript-eslint/no-require-imports -- an import would be a copy */
const kit = require('react-native') as Record<'Text' | 'TextInput', ComponentType<Props>>;

/** The face that a text passes on to texts inside it. */
const SurroundingFace = createContext<Face>({});

/**
 * Draws all texts in their designed size, whatever text size the phone is set to, and bold ones in
 * the app's own bold face. React Native has no setting for this, so `Text` and `TextInput` are
 * replaced.
 */
function improve(name: 'Text' | 'TextInput'): void {
  const Original = kit[name];

  function PhoneText(props: Props) {
    const outer = use(SurroundingFace);
    const own = StyleSheet.flatten(props.style) ?? {};
    const face: Face = {
      fontFamily: own.fontFamily ?? outer.fontFamily,
      fontStyle: own.fontStyle ?? outer.fontStyle,
      fontWeight: own.fontWeight ?? outer.fontWeight,
    };
    const text = createElement(Original, {
      allowFontScaling: false,
      ...props,
      style: [props.style, drawnFace(face)],
    });
    const holdsOthers = typeof props.children === 'object';
    return holdsOthers ? createElement(SurroundingFace, { value: face }, text) : text;
  }

  // Libraries use a function of `TextInput` to find the field with the focus.
  const replacement = Object.assign(PhoneText, Original, { displayName: name });
  Object.defineProperty(kit, name, { configurable: true, enumerable: true, value: replacement });
}

improve('Text');
improve('TextInput');
