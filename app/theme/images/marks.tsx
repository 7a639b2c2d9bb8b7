/*
 * Builds the signs for closing, searching, choosing, counting and warning, nearly all in one call
 * to a helper of `./art`. The helper sets the weight of a sign: a bare `line`, an outlined `ring`
 * or `box`, or a filled `disc`. Colour carries the state, as with `paint.disabled` for steppers
 * that are off. Calls with the same arguments still give separate components, so one name can be
 * restyled without touching its twins.
 */
import Search from 'lucide-react-native/icons/search';
import { Path } from 'react-native-svg';

import { box, disc, drawing, line, paint, ring, sign } from './art';

const { ink, red, alarm, green, white, grey } = paint;

/**
 * These four paths belong to the 16 grid of `line`; the glyphs that `disc`, `ring` and `box` take
 * by name are drawn for a grid of 24 and are not interchangeable with them.
 */
const CROSS = 'M3 3l10 10M13 3 3 13';
const TICK = 'M2 8.5l4 4L14 4';
const PLUS = 'M8 2v12M2 8h12';
const MINUS = 'M2 8h12';

// Close, clear and search
export const closeIcon = line(CROSS, ink, 20);
export const closeWhiteIcon = line(CROSS, white, 20);
export const darkCancel = line(CROSS);
export const clearSearchText = disc('cross', grey);
export const otpClear = disc('cross', alarm);
/** Stands on white and on black fields. */
export const searchIcon = sign(Search, grey);
export const searchDark = sign(Search);
export const textSearch = sign(Search);

// Choices. What is chosen is green everywhere.
export const checkBox = box(undefined, grey);
/**
 * With `filled` set, the box is green and its tick turns white; `squareTick` leaves it out and
 * gets a green tick in a green outline.
 */
export const selectedCheck = box('tick', green, true);
export const unselectBox = box(undefined, grey);
export const squareTick = box('tick', green);
export const multiSelectOff = box(undefined, grey);
export const multiSelectOn = box('tick', green, true);
/**
 * The ring's outer edge is at 11, radius 10 plus half its 2-point line, and so is the edge of the
 * disc below, so the control keeps its size when it is chosen.
 */
export const selectionCheckboxOff = ring(undefined, grey);
export const selectionCheckbox = disc('tick', green);
export const tickBtn = disc('tick', green);
export const whiteDrowDown = disc('tick', green);
export const greenSelectionIcon = disc('tick', green);
export const greenCheckbox = disc('tick', green);
export const greenFilledCheckmark = disc('tick', green);
export const circleGreen = ring('tick', green);
export const greenColorTick = line(TICK, green);
/** For toasts, which are black. */
export const rightTick = line(TICK, white);
export const tick = line(TICK);

// Steppers. The classic ones are round; those of the new brand look are boxes.
export const pluse = ring('plus', ink);
export const plusc = ring('plus', ink);
export const plusGray = ring('plus', paint.disabled);
export const plusInactive = ring('plus', paint.disabled);
export const redActivePlus = disc('plus', red);
export const minuseBlack = ring('minus', ink);
export const minusc = ring('minus', ink);
export const minuseGray = ring('minus', paint.disabled);
export const redActiveMinus = disc('minus', red);
export const newPlusRed = box('plus', red, true);
/**
 * Without a fill, both the outline and the sign take the disabled colour, whereas the red one
 * above is solid with a white sign.
 */
export const newPlusGrey = box('plus', paint.disabled);
export const newMinusRed = box('minus', red, true);
export const newMinusGrey = box('minus', paint.disabled);
export const newMinusBlack = box('minus', ink);
/** Bare and white: they stand on coloured buttons. */
export const plusQuantity = line(PLUS, white);
export const minusQuantity = line(MINUS, white);
export const addEnable = disc('plus', ink);
export const addDisable = disc('plus', paint.disabled);

// Notices
export const error = ring('bang', alarm);
export const pdpError = ring('bang', paint.amber);
export const redExclamatory = disc('bang', red);
export const exclamatoryRedOrange = disc('bang', alarm);
export const getExclamatoryRedInCircle = ring('bang', red);
export const pinError = ring('bang', red);
/**
 * The third argument replaces the white sign of `disc` with a dark one, which reads better on
 * gold.
 */
export const exclamationMark = disc('bang', paint.gold, ink);
export const yellowErrorExclametry = disc('bang', paint.gold, ink);
export const exclamationBlackMark = ring('info', ink);
export const whiteExclamatry = disc('bang', paint.slate);
export const info = ring('info', ink);
export const moreInfoIcon = ring('info', ink);
/**
 * The outline has the ground's colour, so it only rounds the corners and widens the triangle by
 * one unit. The dot of the mark is a stroke of length 0.01 that its round caps turn into a spot
 * 2.5 wide.
 */
const triangle = (ground: string, mark: string) =>
  drawing(
    24,
    24,
    <>
      <Path d="M12 3.5 22 20.5H2z" fill={ground} stroke={ground} />
      <Path d="M12 9.5v4.6M12 17.6h.01" stroke={mark} strokeWidth={2.5} />
    </>,
  );
export const warn = triangle(paint.gold, ink);
export const warningIcon = triangle(paint.gold, ink);
/** Points from the order type to its time. */
export const redTriangle = drawing(24, 24, <Path d="M5 3 21 12 5 21z" fill={red} stroke={red} />);
