import { NOT_NOW, OTHERS_TEXT, ROUND_UP } from '@/config/appConstants';

export interface Tile {
  label: string;
  /** Units of the charity's product, or of the currency. */
  value: number;
}

export const MOST_CHARITY_UNITS = 250;

export const isNotNow = (label: string) => label.toLowerCase() === NOT_NOW;
export const isOthers = (label: string) => label.toLowerCase() === OTHERS_TEXT;

/** The tile that stands for what the basket holds. */
export function tileHeld(tiles: Tile[], given: number, hasDeclined: boolean): string {
  const tile =
    given > 0
      ? (tiles.find(({ label, value }) => value === given && label !== ROUND_UP) ??
        tiles.find(({ label }) => isOthers(label)))
      : tiles.find(({ label }) => hasDeclined && isNotNow(label));
  return tile?.label ?? '';
}

/** What makes the total whole, in minor units; a whole total is raised by one. */
export const roundUpOf = (total: number, donation: number, factor: number): number =>
  factor - ((total - donation) % factor);

interface Offer {
  options: Tile[];
  hasRoundUp?: boolean;
  hasOther?: boolean;
}

/** `roundUp` is in units of the currency. Another tile with the same amount is left out. */
export function foodDonationTiles(
  { options, hasRoundUp, hasOther }: Offer,
  roundUp: number,
): Tile[] {
  if (options.length === 0) return [];
  return [
    ...(hasRoundUp ? [{ label: ROUND_UP, value: roundUp }] : []),
    ...options.filter(({ value }) => !hasRoundUp || value !== roundUp),
    ...(hasOther ? [{ label: OTHERS_TEXT, value: 0 }] : []),
    { label: NOT_NOW, value: 0 },
  ];
}

export const isOutOfRange = (entry: string, most = Infinity): boolean =>
  entry !== '' && (Number(entry) < 1 || Number(entry) > most);
