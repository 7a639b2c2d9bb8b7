import assert from 'node:assert/strict';
import type { IncomingMessage } from 'node:http';
import { setTimeout as pause } from 'node:timers/promises';

import { newBaskets } from '../../backend/baskets/kept';
import type { Customer, Step } from '../journeys/customer';
import { stepsOf } from '../journeys/steps';
import type { Journey } from '../journeys/table';
import { isAboutTheOrder, nameOfCall } from './calls';
import type { Case, Stop } from './cases';
import { loseNetwork } from './loseNetwork';
import { type Mishap, mishaps } from './mishaps';
import { type Prepared, Stage } from './stage';

type Listener = (call: string, request: IncomingMessage) => void;

/** The effect of a failure may show only in the next step, for these steps. */
const goesOnTo: Record<string, string> = {
  start: 'store',
  store: 'product',
  product: 'cart',
  checkout: 'pay',
};

const changesOrder = ({ call }: Case) => isAboutTheOrder(call) && !call.startsWith('GET');

/** Enough time for the back end to do the work of a call. */
const WORK_MILLIS = 150;
const LATE_MILLIS = 3000;
const LINGER_MILLIS = 1500;

/** A journey that is recorded once without failures, and then repeated with one at a time. */
export class Rehearsal {
  readonly stops: Stop[] = [];
  private readonly customer: Customer;
  private readonly steps: Step[];
  private readonly prepared: Prepared[] = [];
  private onCall?: Listener;

  private constructor(
    journey: Journey,
    private readonly stage: Stage,
  ) {
    this.customer = stage.customer;
    this.steps = stepsOf(journey);
    const { server } = this.customer.visit;
    server.server.prependListener('request', (request) => {
      const call = nameOfCall(server, request.method ?? '', request.url ?? '');
      if (call) this.onCall?.(call, request);
    });
  }

  /** Records all requests and the state before every step, up to and including the step `until`. */
  static async record(journey: Journey, until?: string): Promise<Rehearsal> {
    const stage = await Stage.open(journey);
    const rehearsal = new Rehearsal(journey, stage);
    const { customer, steps, stops, prepared } = rehearsal;
    for (const [place, { name }] of steps.entries()) {
      prepared.push(await stage.prepare());
      await rehearsal.takeFrom(place, (call) => {
        if (!stops.some((stop) => stop.step === name && stop.call === call))
          stops.push({ tenant: journey.tenant, step: name, call, move: customer.made.at(-1) });
      });
      rehearsal.onCall = undefined;
      if (name === until) break;
    }
    return rehearsal;
  }

  /** Throws if the customer does not get through, or ends with something wrong. */
  async run(given: Case, { toTheEnd = false } = {}): Promise<void> {
    // Some screens request their lower parts only if the customer stays for a while, so a second
    // try is slower. Changes of the order must happen at the first.
    const isStruck =
      (await this.goThrough(given, toTheEnd, 0)) ||
      (!changesOrder(given) && (await this.goThrough(given, toTheEnd, LINGER_MILLIS)));
    assert.ok(isStruck, 'The request was not made');
  }

  /** Returns whether the request was made, and so made to fail. */
  private async goThrough(given: Case, toTheEnd: boolean, lingerMillis: number) {
    const { customer, steps } = this;
    customer.lingerMillis = lingerMillis;
    const placeOf = (name: string) => steps.findIndex((step) => step.name === name);
    const first = placeOf(given.step);
    const next = (first === 0 || changesOrder(given)) && goesOnTo[given.step];
    const last = toTheEnd ? steps.length : placeOf(next || given.step);
    const mishap: Mishap = mishaps[given.mishap];

    let struck: Promise<void> | undefined;
    await this.takeFrom(
      first,
      (call, request) => {
        if (call === given.call) struck ??= this.strike(request, mishap);
      },
      mishap.doubles ? given.move : undefined,
    );
    if (!struck) {
      // The app may make the request a little after the step has ended.
      await pause(LATE_MILLIS);
      await customer.take(steps[first]);
    }
    for (const step of steps.slice(first + 1, last + 1)) await customer.take(step);
    await struck;
    assert.deepEqual(customer.visit.problems, [], 'An error was not caught');
    return struck !== undefined;
  }

  photograph = (name: string) => this.customer.visit.photograph(name);

  /** Restores the state before a step, takes the step, and listens to its calls. */
  private async takeFrom(place: number, onCall: Listener, doubles?: string) {
    const { customer } = this;
    customer.doubles = customer.traffic.slowCall = this.onCall = undefined;
    customer.onScreen = undefined;
    await this.stage.restore(this.prepared[place]);
    customer.made = [];
    // The app's start belongs to the first step: for the others its calls don't count.
    if (place === 0) this.onCall = onCall;
    await customer.visit.page.reload({ waitUntil: 'commit' });
    if (place > 0) await customer.comeBack();
    this.onCall = onCall;
    customer.doubles = doubles;
    await customer.take(this.steps[place]);
  }

  private async strike(request: IncomingMessage, { fault, reloads, forgets, changesElse }: Mishap) {
    const { customer } = this;
    if (forgets) customer.visit.server.memory.of(newBaskets).clear();
    request.headers['x-fault'] = JSON.stringify(fault);
    if (changesElse) loseNetwork(customer);
    if (reloads) await customer.reload(pause(WORK_MILLIS));
    else if (fault.delayMs) customer.traffic.slowCall = request.url;
  }
}
