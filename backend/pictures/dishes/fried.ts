/*
 * Builds the SVG markup of pancakes and legs of meat once, when the module loads, and exports
 * finished strings, so ingredients have no say in them. Parts joined later are painted over
 * earlier ones: the plate and lowest pancake come first, the honey and butter last.
 */
import { clay, crisp, line, oval, shape } from './clay';

// What comes out of a pan or a fryer

const pancake = (x: number, y: number) =>
  clay('piece', shape(`M${x - 94} ${y}a94 35 0 0 1 188 0v17a94 35 0 0 1-188 0z`, '#FFE0A3')) +
  clay('piece', oval(x, y, 94, 34, '#D98432'));

/** Four, with honey running down. */
export const pancakeStack = [
  clay('china', oval(128, 196, 124, 50, '#F6F2FF')),
  pancake(131, 178),
  pancake(124, 153),
  pancake(132, 128),
  pancake(127, 102),
  clay(
    'bit',
    shape(
      'M62 100q4-22 66-23 62 1 68 24 2 12-8 16-4 4-4 16 0 12-8 12t-8-12q0-9-8-9-10 0-10 14v24q0 12-9 12t-9-12v-20q0-12-10-12-9 0-9 8 0 9-8 9t-8-10q0-10-10-12-26-4-25-25z',
      '#F59A16',
    ),
  ),
  line('M78 97q8-8 24-11', '#FFE3A0', 6, 'opacity="0.9"'),
  clay('bit', shape('M104 78l28-12 26 9v13l-29 12-25-9z', '#FFF0A0')),
].join('');

/**
 * The bone goes in first so that the meat covers its lower end: the shaft runs down to y 84, while
 * LEG starts at y 64.
 */
const legOf = (meat: string) =>
  clay(
    'pale',
    `${oval(112, 24, 16, 15, '#FFF4E4')}${oval(142, 22, 16, 15, '#FFF4E4')}${line('M128 28V84', '#FFF4E4', 21)}`,
  ) + clay('body', meat);

const LEG =
  'M110 64q18-12 36 0 4 26 32 44 30 24 22 64-12 46-72 56-60-10-72-56-8-40 22-64 28-18 32-44z';

export const roastLeg =
  legOf(shape(LEG, '#C8702C')) +
  line('M82 134q10-16 26-24M78 164q-2-8 0-14', '#FFD2A0', 8, 'opacity="0.7"');

export const crispLeg = legOf(crisp(shape(LEG, '#FFAE45')));
