import { setTimeout as pause } from 'node:timers/promises';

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

/** What the customer keeps in mind from step to step. */
export interface Notes {
  /** What was last shown as the price, in minor units, by where. */
  amounts: Partial<Record<Place, number>>;
  /** What was written on the thing that a move has last pressed, by the move's name. */
  pressed: Record<string, string>;
}

/** A page of the app's origin without the app. */
export const OUTSIDE = '/__control/requests?match=nothing';

/**
 * A stretch of a journey. It is no script: at every look the customer makes the first of its moves
 * that the screen offers. So the same step leads on after an error, a reload or a way back.
 */
export interface Step {
  name: string;
  moves: Move[];
  /** Goes by the screen, never by the back end. */
  isDone: (screen: Screen) => boolean;
  /** What others do while the customer has nothing to press. Tells whether waiting is of use. */
  meanwhile?: (screen: Screen, customer: Customer) => boolean;
  /** At every look: notes amounts, and throws at what must never show. */
  watch?: (screen: Screen, customer: Customer) => void;
  /** Once it is done: throws unless the back end holds what the customer believes. */
  audit?: (customer: Customer) => void;
  /** For a step that is a whole journey. */
  mostMoves?: number;
}

const LOOK_MILLIS = 100;
/** Nothing has moved for so long: the last tap did nothing, or nothing more will come. */
const PATIENCE_MILLIS = 3000;
const SPINNER_MILLIS = 15_000;
const STEP_MILLIS = 150_000;
const MOST_MOVES = 36;
/** Nobody presses the same button on the same screen for ever. */
const MOST_TRIES = 3;

/** A customer's patience goes by their own watch, whatever hour a test has set. */
const now = () => performance.now();

/** "waits": the thing to press is still moving, or still at work on the last press. */
type Outcome = 'moved' | 'waits' | undefined;

/** Somebody hungry, who goes by what the screen shows. */
export class Customer {
  notes: Notes = { amounts: {}, pressed: {} };
  /** The moves of the step in hand. */
  made: string[] = [];
  /** The errors put away, second tries and ways back: without trouble there are none. */
  readonly setbacks: string[] = [];
  readonly traffic: Traffic;
  /** The next move of this name is made with a double tap. */
  doubles?: string;
  /** They look so long at every screen before they go on. */
  lingerMillis = 0;
  /** Called with each screen that has come to rest. Tells whether a new look is due. */
  onScreen?: (screen: Screen) => Promise<boolean>;
  /** What they would rather do here than go on with the step. */
  whim?: (screen: Screen) => Move | undefined;
  /** Called before each tap. */
  onPress?: (thing: Thing, screen: Screen, move: Move) => void;
  /** Called once a field has taken what was typed: one that is covered does not. */
  onTyped?: (thing: Thing, screen: Screen, text: string) => void;

  private isReloading = false;
  private readonly tries = new Map<string, number>();

  constructor(readonly visit: Visit) {
    this.traffic = new Traffic(visit.page);
  }

  /** Waits until an app that is being loaded has come to rest. */
  comeBack = () =>
    this.take({ name: 'coming back', moves: [], isDone: (screen) => !isWaiting(screen) });

  /** Drops everything, and loads the page again at that moment. */
  async reload(moment: Promise<void>): Promise<void> {
    this.isReloading = true;
    await moment;
    // The page may be on its way to another one.
    await this.visit.page.reload({ waitUntil: 'commit' }).catch(() => {});
    this.made.push('reload');
    this.isReloading = false;
  }

  /** Carries on until the step is done, and throws where a customer would give up. */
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
      if (sight !== shown || isBusy() || (await this.onScreen?.(screen))) {
        hasPressed &&= sight === shown;
        [shown, shownAt] = [sight, now()];
        continue;
      }
      const still = now() - shownAt;
      if (still < (hasPressed ? PATIENCE_MILLIS : this.lingerMillis)) continue;

      const { isQuiet } = this.traffic;
      const whim = this.whim?.(screen);
      let outcome = whim && (await this.makeFirst([whim], screen));
      // Whoever comes back to a screen may press there what they have pressed before.
      if (outcome === 'moved') this.tries.clear();
      outcome ??= await this.makeFirst(interruptions, screen);
      if (!outcome && step.isDone(screen)) {
        if (isQuiet) return step.audit?.(this);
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

  private async makeFirst(moves: Move[], screen: Screen): Promise<Outcome> {
    for (const move of moves) {
      if (move.does) {
        this.made.push(nameOf(move));
        await move.does(this.visit);
        return 'moved';
      }
      const thing = thingOf(move, screen, this.made);
      const name = nameOf(move);
      const attempt = `${name} ${move.text} ${screen}`;
      const tries = this.tries.get(attempt) ?? 0;
      if (!thing || tries >= MOST_TRIES) continue;
      if (name === this.made.at(-1) && (!this.traffic.isQuiet || isWaiting(screen))) return 'waits';

      // Before the tap, so that the calls that it starts are put down to it.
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
