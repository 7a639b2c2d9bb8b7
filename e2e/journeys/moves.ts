import type { Visit } from '../harness';
import type { Screen, Target, Thing } from './screen';

/** A tap on a thing, if it is there to be pressed. */
export interface Move extends Target {
  /** For the story of a failure, and for `made`; its id unless given. */
  name?: string;
  /** It is a field, and is to hold this. */
  types?: string;
  /** Which of several: the first unless given; -1 is the last. */
  at?: number;
  /** It is a choice, and is left alone once it is made. */
  chooses?: boolean;
  /** `made` names the moves of the step so far. */
  when?: (screen: Screen, made: string[]) => boolean;
  /** It is no tap but this: the back key, for instance. */
  does?: (visit: Visit) => Promise<unknown>;
}

export const nameOf = ({ name, id, text }: Move) => name ?? String(id ?? text);

/** A press on a tab, by what is written on it. */
export const tab = (name: string, text: RegExp): Move => ({
  id: 'btn-tabIcon',
  text,
  at: -1,
  name,
});

/** A field may group the digits that it is given. */
const holds = ({ text }: Thing, { types }: Move) =>
  text.replaceAll(' ', '') === types?.replaceAll(' ', '');

/** What the move would press now, if it has anything to do. */
export function thingOf(move: Move, screen: Screen, made: string[]): Thing | undefined {
  const thing = screen.all(move).at(move.at ?? 0);
  if (!thing || thing.isDisabled || (move.chooses && thing.isOn)) return undefined;
  return holds(thing, move) || move.when?.(screen, made) === false ? undefined : thing;
}

const troubles: Move[] = [
  { id: 'btn-restart', name: 'close the error' },
  { id: /^btn-(retry.|pdpRetry|cartRetryMenu)/, name: 'try again' },
  { id: /^(button|btn-retry)$/, text: /^(Try again|Retry|もう一度|ลองอีกครั้ง)/, name: 'try again' },
];

/** What comes up unasked, and is put away or answered before anything else. */
export const interruptions: Move[] = [
  { id: 'btn-useThisAddress' },
  { id: /^(button|btn-)/, text: /^Yes, keep it|このまま|ใช้แบบเดิม/, name: 'keep the order' },
  ...troubles,
  { id: 'btn-addonsClose' },
  { id: 'btn-addLumenModalCloseID' },
  { id: 'btn-indulgentAddOnsContinue' },
];

/** When no move is left. After these comes the back key; never a reload, which a phone has not. */
export const waysBack: Move[] = [
  { id: /^btn-(modalCancel|backToCart|closePayment|clearSearch)$/, name: 'cancel' },
  { id: 'button', text: /^(Close|閉じる|ปิด)$/, at: -1, name: 'close' },
  { id: /^btn-(close|goBack|reorderClose|header(Close|Back).*)$/, at: -1, name: 'leave' },
];

export const isSetback = (move: Move) => troubles.includes(move) || waysBack.includes(move);

/** When the sign-in service fails to send its page, the app is not there: the back key leads to it. */
const isBlank = ({ things, path }: Screen) => things.length === 0 && !path.startsWith('/identity/');

export const isWaiting = (screen: Screen) =>
  isBlank(screen) || screen.has({ id: /^(progressbar|txt-processing)$/ });

/** The error panel asks for a restart only when the app itself has failed. */
export const hasCrashed = (screen: Screen) =>
  screen.has({ id: 'btn-restart', text: /^(Restart|再起動|เริ่มใหม่)$/ });
