import { Platform, type TextInputProps } from 'react-native';

/** What a field asks for, in the words of browsers. */
export type Purpose = TextInputProps['autoComplete'] | 'address-level1' | 'address-level2';

type Filling = Pick<TextInputProps, 'autoComplete' | 'textContentType'>;

/** React Native treats a city or state as a line of an address, so phones get their own words. */
const ownWords = Platform.select<Partial<Record<string, Filling>>>({
  android: {
    'address-line1': { autoComplete: 'street-address' },
    'address-line2': { autoComplete: 'postal-address-unit' },
    'address-level1': { autoComplete: 'postal-address-region' },
    'address-level2': { autoComplete: 'postal-address-locality' },
  },
  ios: {
    'address-level1': { textContentType: 'addressState' },
    'address-level2': { textContentType: 'addressCity' },
  },
  default: {},
});

/** Lets browsers and phones fill in what they know about the user. */
export const fillingOf = (purpose: Purpose): Filling =>
  ownWords[purpose ?? ''] ?? { autoComplete: purpose as TextInputProps['autoComplete'] };
