import { changesSomething, isAboutTheOrder } from './calls';
import { type MishapName, mishaps } from './mishaps';

/** The first time that a step makes a certain request. */
export interface Stop {
  tenant: string;
  step: string;
  call: string;
  /** The move that led to it, if any. */
  move?: string;
}

export interface Case extends Stop {
  name: string;
  mishap: MishapName;
}

/** The basket can be lost only in steps that fill it, because only these can fill a new one. */
const canForget = ({ step, call }: Stop) =>
  ['product', 'cart'].includes(step) && call.includes('/:basketId') && isAboutTheOrder(call);

export const casesOf = (stop: Stop): Case[] =>
  (Object.keys(mishaps) as MishapName[])
    .filter((mishap) => mishap !== 'double-tap' || stop.move)
    // Only a browser shows the app's insides, which make the other change.
    .filter(
      (mishap) =>
        mishap !== 'then-another' || (changesSomething(stop.call) && !process.env.PHONE_BUNDLE),
    )
    .filter((mishap) => mishap !== 'forgotten' || canForget(stop))
    .map((mishap) => ({
      ...stop,
      mishap,
      name: [stop.tenant, stop.step, stop.call, mishap].join(' '),
    }));

/** Requests that mean something else in each step are counted by step; all others once. */
const kindOf = ({ step, call }: Stop) =>
  isAboutTheOrder(call) || (step === 'pay' && call.includes(':service/status'))
    ? `${step} ${call}`
    : call;

/**
 * Each request once. If several countries make it, the one with the fewest cases gets it, or with
 * another `seed` another one. Requests about the order come first.
 */
export function distinct(stops: Stop[], seed = 0): Stop[] {
  const kinds = [...new Set(stops.map(kindOf))]
    .map((kind) => stops.filter((stop) => kindOf(stop) === kind))
    .sort((a, b) => a.length - b.length);
  const chosen: Stop[] = [];
  const load = ({ tenant }: Stop) => chosen.filter((stop) => stop.tenant === tenant).length;
  for (const alike of kinds)
    chosen.push(alike.toSorted((a, b) => load(a) - load(b))[seed % alike.length]);
  const rank = ({ call }: Stop) => (isAboutTheOrder(call) ? 0 : 1);
  return chosen.sort((a, b) => rank(a) - rank(b));
}
