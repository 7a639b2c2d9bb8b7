import type { FastifyInstance } from 'fastify';

import type { OwedBy } from '../shared/contract';
import {
  capitaliseAddresses,
  estimateTimes,
  leaveOutAddresses,
  leaveOutDiscountStatus,
  shortenAddresses,
  turnLines,
} from './baskets';
import {
  leaveOutStores,
  leaveOutTrackingNumbers,
  numberOrdersLate,
  sayEachStatusWord,
  sayStatusInCapitals,
  sayUnknownStatus,
} from './orders';
import {
  addReturnAddress,
  emptyTexts,
  giveGuestsNoRefreshToken,
  hideRefreshTokens,
  keepRefreshTokens,
  leaveOutCategoryUrls,
  leaveOutSameNames,
  nameContentOtherwise,
  returnWithQuery,
  writeCountryCodes,
} from './others';
import { validateDearer } from './prices';
import { answerWith201, lagBehind } from './reads';
import { leaveOutCollectionPoints, numberStores } from './stores';

/** The service itself asks whether it has this manner. */
const built = (): void => {};

/**
 * The ways in which another chain's services may differ from ours, wherever `app/records/answers.ts`
 * and `docs/services.md` leave something open. They change an answer in this order.
 */
const manners = {
  /** 201 in the place of 200. */
  status201: answerWith201,
  /** Reads lag two seconds behind a change or a payment. */
  lateReads: lagBehind,
  /** Each call that places an order makes a new one, which ends the one before: `orders/placing.ts`. */
  newOrders: built,
  /** Records have fields that the app does not know: `shared/contract.ts`. */
  unknownFields: built,
  /** Optional fields without a value are `null`: `shared/contract.ts`. */
  nulls: built,

  // What an order costs: `prices.ts`
  cheaperOrders: built,
  orderDiscounts: built,
  surcharges: built,
  dearerValidations: validateDearer,

  turningLines: turnLines,
  noDiscountStatus: leaveOutDiscountStatus,
  estimatedTimes: estimateTimes,
  shortAddresses: shortenAddresses,
  capitalAddresses: capitaliseAddresses,
  missingAddresses: leaveOutAddresses,

  unknownStatus: sayUnknownStatus,
  everyStatus: sayEachStatusWord,
  capitalStatus: sayStatusInCapitals,
  lateNumbers: numberOrdersLate,
  noTrackingNumbers: leaveOutTrackingNumbers,
  noPastStores: leaveOutStores,

  keptRefreshTokens: keepRefreshTokens,
  noGuestRefreshTokens: giveGuestsNoRefreshToken,
  opaqueRefreshTokens: hideRefreshTokens,

  returnAddresses: addReturnAddress,
  queryReturns: returnWithQuery,
  noCategoryUrls: leaveOutCategoryUrls,
  emptyTexts,
  noCollectionPoints: leaveOutCollectionPoints,
  plainNames: leaveOutSameNames,
  countryCodes: writeCountryCodes,
  numberedStores: numberStores,
  otherContent: nameContentOtherwise,
};

export type MannerName = keyof typeof manners;
const mannerNames = Object.keys(manners) as MannerName[];

/** True for all of them. */
export type WantedManners = boolean | MannerName[];

/** "yes" for all manners, or the names of some with commas between. */
function mannersIn(text = ''): WantedManners {
  return text === 'yes' || (text !== '' && (text.split(',') as MannerName[]));
}

export function chooseManners(
  wanted: WantedManners = mannersIn(process.env.OTHER_MANNERS),
): ReadonlySet<MannerName> {
  const names = wanted === true ? mannerNames : wanted || [];
  const unknown = names.find((name) => !mannerNames.includes(name));
  if (unknown) throw new Error(`"${unknown}" is none of the manners ${mannerNames.join(', ')}`);
  return new Set(names);
}

export function takeOtherManners(server: FastifyInstance, owedBy: OwedBy): void {
  for (const name of mannerNames) {
    if (server.settings.manners.has(name)) manners[name](server, owedBy);
  }
}
