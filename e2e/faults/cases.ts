import { isAboutTheOrder } from './calls';
import { type MishapName, mishaps } from './mishaps';

/** A request on the way, where it is first made in a step. */
export interface Stop {
  tenant: string;
  step: string;
  call: string;
  /** The move that has led to it, if one has. */
  move?: string;
}

export interface Case extends Stop {
  name: string;
  mishap: MishapName;
}

/** Only a basket that is being filled can be filled again. */
const canForget = ({ step, call }: Stop) =>
  ['product', 'cart'].includes(step) && call.includes('/:basketId') && isAboutTheOrder(call);

export const casesOf = (stop: Stop): Case[] =>
  (Object.keys(mishaps) as MishapName[])
    .filter((mishap) => mishap !== 'double-tap' || stop.move)
    .filter((mishap) => mishap !== 'forgotten' || canForget(stop))
    .map((mishap) => ({
      ...stop,
      mishap,
      name: [stop.tenant, stop.step, stop.call, mishap].join(' '),
    }));

/** A request about the order means something else in each step, and so does the last look at the store. */
const kindOf = ({ step, call }: Stop) =>
  isAboutTheOrder(call) || (step === 'pay' && call.includes(':service/status'))
    ? `${step} ${call}`
    : call;

/**
 * Each request once: one that several countries make, in the country that has least to do, or with
 * another `seed` in another one. Those about the order come first.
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
