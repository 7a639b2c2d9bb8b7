import { Txt } from '@/components/texts/Txt';
import { writeEnergy } from '@/features/menu';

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
        <Txt look="detail" tone="grey" aria-hidden>
          •
        </Txt>
      )}
      <Txt look="detail" tone="grey" testID="txt-kjValue">
        {writeEnergy(value)}
      </Txt>
    </>
  );
}
