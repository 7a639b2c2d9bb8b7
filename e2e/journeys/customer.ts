import { setTimeout as pause } from 'node:timers/promises';

import { hurryFingers } from '../finger';
import type { Visit } from '../harness';
import {
  hasCrashed,
  interruptions,
  isSetback,
  isWaiting,
  type Move,
  nameOf,
  thingOf,
  waysBack,
} from './moves';
import { look, type Screen, type Thing, touch } from './screen';
import { Traffic } from './traffic';

type Place = 'product' | 'line' | 'cart' | 'checkout' | 'sheet' | 'receipt';

/** What the customer remembers from step to step. */
export interface Notes {
  /** The last price on each kind of screen, in minor units. */
  amounts: Partial<Record<Place, number>>;
  /** The last new price that was told beside a button. */
  told?: number;
  /** The text of the button or row that each move last pressed, by the move's name. */
  pressed: Record<string, string>;
}

/** An address of the app's origin that does not load the app. */
export const OUTSIDE = '/__control/requests?match=nothing';

/**
 * A part of a journey. Its moves are no fixed sequence: each time the customer looks at the screen,
 * they make the first move that is possible there. So the step also continues after an error, a
 * reload or a way back.
 */
export interface Step {
  name: string;
  moves: Move[];
  /** Decides by the screen alone, never by the back end. */
  isDone: (screen: Screen) => boolean;
  /** What others do while nothing can be pressed. Returns whether waiting makes sense. */
  meanwhile?: (screen: Screen, customer: Customer) => boolean;
  /** Called for every look at the screen: notes amounts, and throws if something must not show. */
  watch?: (screen: Screen, customer: Customer) => void;
  /** Called at the end: throws if the back end's data is not what the customer was shown. */
  audit?: (customer: Customer) => void;
  /** For a step that consists of a whole journey. */
  mostMoves?: number;
}

const LOOK_MILLIS = 100;
/** If nothing has changed for this long, the last tap did nothing or nothing more will come. */
const PATIENCE_MILLIS = 3000;
/** Where all answers are late, what asks several times takes as many times longer. */
const SPINNER_MILLIS = process.env.LATE_ANSWERS ? 60_000 : 15_000;
const STEP_MILLIS = 150_000;
const MOST_MOVES = 36;
/** How often the same button is pressed on the same screen at most. */
const MOST_TRIES = 3;

/** Real time, whatever clock a test has set. */
const now = () => performance.now();

/** "waits": the element still moves, or still handles the last press. */
type Outcome = 'moved' | 'waits' | undefined;

/** Plays a customer who decides by what the screen shows. */
export class Customer {
  notes: Notes = { amounts: {}, pressed: {} };
  /** The moves of the present step. */
  made: string[] = [];
  /** Messages that were closed, repeated presses and ways back. Without failures there are none. */
  readonly setbacks: string[] = [];
  readonly traffic: Traffic;
  /** The next move with this name is a double tap. */
  doubles?: string;
  /** How long the customer looks at each screen before they go on. */
  lingerMillis = 0;
  /** Called for each screen that no longer changes. Returns whether to look again. */
  onScreen?: (screen: Screen) => Promise<boolean>;
  /** Returns a move to make instead of the step's next one. */
  whim?: (screen: Screen) => Move | undefined;
  /** Called before each tap. */
  onPress?: (thing: Thing, screen: Screen, move: Move) => void;
  /** Called when a field contains the typed text. A covered field does not take it. */
  onTyped?: (thing: Thing, screen: Screen, text: string) => void;

  private isReloading = false;
  private readonly tries = new Map<string, number>();

  constructor(readonly visit: Visit) {
    this.traffic = new Traffic(visit.page);
    if (process.env.TAPS_TWICE) hurryFingers(visit.page);
  }

  /** Waits until an app that is loading no longer changes. */
  comeBack = () =>
    this.take({ name: 'coming back', moves: [], isDone: (screen) => !isWaiting(screen) });

  /** Stops all moves, and reloads the page when `moment` has come. */
  async reload(moment: Promise<void>): Promise<void> {
    this.isReloading = true;
    await moment;
    // The page may be loading another address already.
    await this.visit.page.reload({ waitUntil: 'commit' }).catch(() => {});
    this.made.push('reload');
    this.isReloading = false;
  }

  /** Makes moves until the step is done. Throws where a customer would give up. */
  async take(step: Step): Promise<void> {
    this.made = [];
    this.tries.clear();
    const { mostMoves = MOST_MOVES } = step;
    const deadline = now() + (STEP_MILLIS * mostMoves) / MOST_MOVES;
    const isBusy = () => this.isReloading || this.traffic.isAwaited;
    let [shown, shownAt, hasPressed] = ['', now(), false];

    for (;;) {
      await pause(LOOK_MILLIS);
      if (isBusy() && now() < deadline) {
        shownAt = now();
        continue;
      }
      const screen = await look(this.visit.page);
      const giveUp = (why: string) =>
        new Error(`${why} in "${step.name}"\nafter ${this.made.join(', ')}\nat ${screen}`);
      const isLost = this.made.slice(-MOST_TRIES).join() === 'back,back,back';
      if (isLost || now() > deadline || this.made.length > mostMoves) throw giveUp('No way on');
      if (hasCrashed(screen)) throw giveUp('The app has crashed');
      step.watch?.(screen, this);

      const sight = `${screen} ${screen.things.length}`;
      if (sight !== shown || isBusy() || (await this.hasHappened(screen))) {
        hasPressed &&= sight === shown;
        [shown, shownAt] = [sight, now()];
        continue;
      }
      const still = now() - shownAt;
      if (still < (hasPressed ? PATIENCE_MILLIS : this.lingerMillis)) continue;

      const { isQuiet } = this.traffic;
      const whim = this.whim?.(screen);
      let outcome = whim && (await this.makeFirst([whim], screen));
      // After a whim the same buttons may be pressed on the same screens again.
      if (outcome === 'moved') this.tries.clear();
      outcome ??= await this.makeFirst(interruptions, screen);
      if (!outcome && step.isDone(screen)) {
        // While a spinner turns, the app may still be finding out what has become of a change.
        if (isQuiet && !isWaiting(screen)) return step.audit?.(this);
        continue;
      }
      outcome ??= await this.makeFirst(step.moves, screen);
      if (!outcome && step.meanwhile?.(screen, this) && still < SPINNER_MILLIS) continue;
      if (outcome !== 'moved' && isQuiet && still > PATIENCE_MILLIS) {
        if (!isWaiting(screen)) outcome ??= await this.goBack(screen);
        else if (still > SPINNER_MILLIS)
          throw giveUp(screen.things.length > 0 ? 'A spinner without end' : 'A blank page');
      }
      if (outcome === 'moved') [hasPressed, shownAt] = [true, now()];
    }
  }

  /** After a change from outside, the same buttons may be pressed on the same screens again. */
  private async hasHappened(screen: Screen): Promise<boolean> {
    const has = (await this.onScreen?.(screen)) ?? false;
    if (has) this.tries.clear();
    return has;
  }

  private async makeFirst(moves: Move[], screen: Screen): Promise<Outcome> {
    for (const move of moves) {
      if (move.does) {
        if (move.when?.(screen, this.made) === false) continue;
        this.made.push(nameOf(move));
        await move.does(this.visit);
        return 'moved';
      }
      const thing = thingOf(move, screen, this.made);
      const name = nameOf(move);
      const attempt = `${name} ${move.text} ${screen}`;
      const tries = this.tries.get(attempt) ?? 0;
      if (!thing || (tries >= MOST_TRIES && !move.mayRepeat)) continue;
      if (name === this.made.at(-1) && (!this.traffic.isQuiet || isWaiting(screen))) return 'waits';

      // Noted before the tap, so that the calls it starts are assigned to it.
      const place = this.made.push(name) - 1;
      const taps = name === this.doubles ? 2 : 1;
      this.onPress?.(thing, screen, move);
      const touched = await touch(this.visit.page, thing, taps, move.types);
      if (touched !== 'done') this.made.splice(place, 1);
      if (touched === 'moves') return 'waits';
      if (touched === 'covered') continue;
      if (move.types !== undefined) this.onTyped?.(thing, screen, move.types);

      if (taps === 2) this.doubles = undefined;
      if (isSetback(move)) this.setbacks.push(name);
      this.notes.pressed[name] = thing.text;
      this.tries.set(attempt, tries + 1);
      return 'moved';
    }
    return undefined;
  }

  private async goBack(screen: Screen): Promise<Outcome> {
    const outcome = await this.makeFirst(waysBack, screen);
    if (outcome) return outcome;
    this.made.push('back');
    this.setbacks.push('back');
    await this.visit.page.goBack({ waitUntil: 'commit', timeout: 5000 }).catch(() => {});
    return 'moved';
  }
}
