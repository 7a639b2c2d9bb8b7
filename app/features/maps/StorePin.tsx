import { drawing, paint } from '@/theme/images/art';
import { at, mark, pin } from '@/theme/images/parts';

const { red, ink, cream, gold } = paint;
const brand = at(6, 6, mark(cream, gold), 0.75);

const SelectedPin = drawing(30, 40, pin(red, brand));
const PlainPin = drawing(30, 40, pin(ink, brand));

interface Props {
  isSelected: boolean;
}

/** A store on a map; the selected one is larger and in the brand's red. */
export function StorePin({ isSelected }: Props) {
  return isSelected ? <SelectedPin width={42} height={56} /> : <PlainPin width={24} height={32} />;
}
