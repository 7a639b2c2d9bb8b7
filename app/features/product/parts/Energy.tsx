import { Text } from 'react-native';

import { writeEnergy } from '@/features/menu';

import { texts } from './looks';

interface Props {
  value?: string | number;
  /** A price stands before it. */
  isAfterText?: boolean;
}

/** An energy value in the country's unit; nothing for none. */
export function Energy({ value, isAfterText = false }: Props) {
  if (!value) return null;
  return (
    <>
      {isAfterText && (
        <Text style={texts.quiet()} aria-hidden>
          •
        </Text>
      )}
      <Text style={texts.quiet()} testID="txt-kjValue">
        {writeEnergy(value)}
      </Text>
    </>
  );
}
