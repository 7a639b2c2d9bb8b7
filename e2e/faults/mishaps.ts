import type { Fault } from '../../backend/control/faults';

export interface Mishap {
  /** What the back end does to the call. */
  fault: Fault;
  /** Reloads the page when the back end has done its work, but before the answer arrives. */
  reloads?: boolean;
  /** The back end forgets the basket before it gets the call, as it does after a night. */
  forgets?: boolean;
  /** The network goes with the answer. Before it is back, the customer tries another change. */
  changesElse?: boolean;
  /** The tap that leads to the call is a double tap. */
  doubles?: boolean;
}

const hotspotPage =
  '<!doctype html><html><body><h1>Accept our terms to go online</h1></body></html>';

export const mishaps = {
  '500': { fault: { status: 500 } },
  '401': { fault: { status: 401 } },
  'web-page': { fault: { body: hotspotPage } },
  'wrong-shape': { fault: { body: { unexpected: [] } } },
  'cut-off': { fault: { cutOff: true } },
  slow: { fault: { delayMs: 3500 } },
  'answer-lost': { fault: { loseAnswer: true } },
  'then-another': { fault: { loseAnswer: true }, changesElse: true },
  reload: { fault: { loseAnswer: true, delayMs: 4000 }, reloads: true },
  forgotten: { fault: {}, forgets: true },
  'double-tap': { fault: { delayMs: 400 }, doubles: true },
} satisfies Record<string, Mishap>;

export type MishapName = keyof typeof mishaps;
