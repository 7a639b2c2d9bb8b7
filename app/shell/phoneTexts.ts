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

/** What a text hands down to those within it. */
const SurroundingFace = createContext<Face>({});

/**
 * Texts keep the size that they were designed in, whatever the phone's own text size, and bold ones
 * are drawn with a bold face of ours. Neither kind of text has a setting for all of its kind, so each
 * is replaced by one that knows.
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

  // Libraries ask a field which one has the focus.
  const replacement = Object.assign(PhoneText, Original, { displayName: name });
  Object.defineProperty(kit, name, { configurable: true, enumerable: true, value: replacement });
}

improve('Text');
improve('TextInput');
