/*
 * Draws small payment cards on a grid of 36 by 24. `card` sets a name in white on a coloured
 * ground, its baseline lowered by 0.36 of the font size so that capitals sit near the middle: size
 * 10 gives y = 15.6. One card shows two circles instead of a name.
 */
import { Circle, Rect, Text } from 'react-native-svg';

import { drawing } from './art';

/** A card brand as a small card in its usual colour, with its name short enough to read. */
const card = (name: string, ground: string, fontSize = 10) =>
  drawing(
    36,
    24,
    <>
      <Rect width={36} height={24} rx={4} fill={ground} stroke="none" />
      <Text
        x={18}
        y={12 + fontSize * 0.36}
        fontSize={fontSize}
        fontFamily="BrandSans-Bold"
        fontWeight="bold"
        textAnchor="middle"
        fill="#ffffff"
        stroke="none"
      >
        {name}
      </Text>
    </>,
  );

export const cardTypeVisa = card('VISA', '#1A3D8F', 11.5);
export const cardTypeAmex = card('AMEX', '#2E77BB', 10.5);
export const cardTypeDinersClub = card('Diners', '#4A5568', 9.5);
/**
 * The longest name takes the smallest type, to stay within the 36 units.
 */
export const cardTypeDiscover = card('Discover', '#B8560F', 7.5);
export const cardTypeJCB = card('JCB', '#1F7A3D', 12);
/**
 * Centres 7 apart with radius 7 make the circles overlap; the later one lets a little of the first
 * show through.
 */
export const cardTypeMaster = drawing(
  36,
  24,
  <>
    <Rect width={36} height={24} rx={4} fill="#2B2B33" stroke="none" />
    <Circle cx={14.5} cy={12} r={7} fill="#E0332B" stroke="none" />
    <Circle cx={21.5} cy={12} r={7} fill="#F5A623" fillOpacity={0.9} stroke="none" />
  </>,
);
