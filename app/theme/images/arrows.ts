/*
 * Builds the app's arrows as components at import, most of them by handing a path from one of two
 * small tables to `line`, with a colour and a size where the defaults do not fit. Names that look
 * alike still get a component each, so one can be recoloured alone, while an edit to a table
 * reaches all names that use that path.
 */
import ExternalLink from 'lucide-react-native/icons/external-link';

import { disc, line, paint, ring, sign } from './art';

const { ink, red, grey, blue, white } = paint;

/**
 * Each chevron is centred on (8, 8) of the 16 grid: `up` runs from 2.5 to 13.5 across and from
 * 5.25 to 10.75 down, so swapping directions does not shift the sign.
 */
const CHEVRON = {
  up: 'M2.5 10.75 8 5.25l5.5 5.5',
  down: 'M2.5 5.25 8 10.75l5.5-5.5',
  left: 'M10.75 2.5 5.25 8l5.5 5.5',
  right: 'M5.25 2.5 10.75 8l-5.5 5.5',
};
/**
 * A shaft from 2 to 14, then the head as a second stroke through the same tip.
 */
const ARROW = {
  left: 'M14 8H2M7 3 2 8l5 5',
  right: 'M2 8h12M9 3l5 5-5 5',
};

export const upArrow = line(CHEVRON.up);
export const downArrow = line(CHEVRON.down);
export const dropDownArrow = line(CHEVRON.down);
export const dropDownExpand = line(CHEVRON.up);
export const dropDownCollapse = line(CHEVRON.down);
export const accordionUpArrow = line(CHEVRON.up);
export const accordionDownArrow = line(CHEVRON.down);
export const selectBankArrowUp = line(CHEVRON.up);
export const selectBankArrowDown = line(CHEVRON.down);
export const postOrderUpArrow = line(CHEVRON.up);
export const postOrderDownArrow = line(CHEVRON.down);

export const leftArrowIcon = line(CHEVRON.left);
export const rightArrowIcon = line(CHEVRON.right);
export const darkArrow = line(CHEVRON.right);
export const leftBlueArrow = line(CHEVRON.left, blue);
export const rightBlueArrow = line(CHEVRON.right, blue);
export const leftGreyArrow = line(CHEVRON.left, grey);
export const rightGreyArrow = line(CHEVRON.right, grey);

export const arrow = line(ARROW.right);
export const rightArrow = line(ARROW.right);
export const rightArrowBlack = line(ARROW.right);
export const rightArrowNew = line(ARROW.right, red);
/**
 * Size 20 enlarges the 16 grid by 1.25, so the 2-point line comes out 2.5 points thick.
 */
export const getTrailingIcon = line(ARROW.left, ink, 20);
export const backButton = line(ARROW.left, ink, 20);
/** For dark headers. */
export const backButtonWhite = line(ARROW.left, white, 20);
export const backButtonBlack = line(ARROW.left, ink, 20);

export const redArrowIcon = disc('right', red);
export const viewAll = ring('right', ink);
export const redirect = sign(ExternalLink);
