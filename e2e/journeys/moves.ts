import type { Visit } from '../harness';
import type { Screen, Target, Thing } from './screen';

/** A tap on a thing, if it is there to be pressed. */
export interface Move extends Target {
  /** Used in error reports and in `made`. The id if left out. */
  name?: string;
  /** The element is a field, and this is the text to type. */
  types?: string;
  /** Which of several elements: the first if left out, -1 for the last. */
  at?: number;
  /** The element is a choice, and is not pressed if it is already chosen. */
  chooses?: boolean;
  /** The same screen may ask for it again and again. Other moves are given up there after some tries. */
  mayRepeat?: boolean;
  /** `made` holds the names of the step's moves so far. */
  when?: (screen: Screen, made: string[]) => boolean;
  /** Something else than a tap, for instance the back key. */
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

/** Whether a field contains the text. Fields may group the digits. */
const holds = ({ text }: Thing, { types }: Move) =>
  text.replaceAll(' ', '') === types?.replaceAll(' ', '');

/** The element that the move would press now, if there is anything to do. */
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

/** Questions and messages that appear by themselves. They are closed or answered first. */
export const interruptions: Move[] = [
  { id: 'btn-useThisAddress' },
  { id: /^(button|btn-)/, text: /^Yes, keep it|このまま|ใช้แบบเดิม/, name: 'keep the order' },
  ...troubles,
  { id: 'btn-addonsClose' },
  { id: 'btn-addLumenModalCloseID' },
  { id: 'btn-indulgentAddOnsContinue' },
];

/** Tried when no other move is possible. After these comes the back key. Phones have no reload. */
export const waysBack: Move[] = [
  { id: /^btn-(modalCancel|backToCart|closePayment|clearSearch)$/, name: 'cancel' },
  { id: 'button', text: /^(Close|閉じる|ปิด)$/, at: -1, name: 'close' },
  { id: /^btn-(close|goBack|reorderClose|header(Close|Back).*)$/, at: -1, name: 'leave' },
];

export const isSetback = (move: Move) => troubles.includes(move) || waysBack.includes(move);

/** An empty page is still loading. Only the sign-in page stays empty, if its service fails. */
const isBlank = ({ things, path }: Screen) => things.length === 0 && !path.startsWith('/identity/');

export const isWaiting = (screen: Screen) =>
  isBlank(screen) || screen.has({ id: /^(progressbar|txt-processing|view-walletWait)$/ });

/** The error panel offers a restart only if the app itself has failed. */
export const hasCrashed = (screen: Screen) =>
  screen.has({ id: 'btn-restart', text: /^(Restart|再起動|เริ่มใหม่)$/ });
