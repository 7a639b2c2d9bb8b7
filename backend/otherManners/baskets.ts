import type { FastifyInstance } from 'fastify';

import type { DiscountLine, RequestedDateTime } from '@/records/basket';
import type { DeliveryAddress } from '@/records/place';

import { tenantOf } from '../shared/tenants';
import { type Change, changeAnswers, changed, changeValues, nothing, turnOf } from './answers';

const anything = / \/ordering\/\w+\/v1\/(baskets|orders|customers)/;
const validations = /validated$/;
const readsAndValidations = /^GET \/ordering\/\w+\/v1\/(baskets|orders)|validated$/;

/** Every other answer has the lines in another order. */
export function turnLines(server: FastifyInstance): void {
  const newTurns = () => ({ count: 0 });
  changeAnswers(server, anything, (answer) => {
    server.memory.of(newTurns).count += 1;
    return answer;
  });
  changeValues(server, anything, (value, name) =>
    name === 'foodLines' && Array.isArray(value) && server.memory.of(newTurns).count % 2
      ? value.toReversed()
      : value,
  );
}

/** Deals and gift cards that count say nothing of their status. */
export const leaveOutDiscountStatus = (server: FastifyInstance): void =>
  changeValues(server, anything, (value, name) => {
    const isList = name === 'discountLines' || name === 'paymentDiscountLines';
    return isList && Array.isArray(value)
      ? value.map((line: DiscountLine) =>
          line.status?.name === 'Applied' ? { ...line, status: nothing(server) } : line,
        )
      : value;
  });

const UNTIL_READY = 20 * 60;

/** "As soon as possible" comes with the time at which the food will probably be there. */
export const estimateTimes = (server: FastifyInstance): void =>
  changeValues(server, anything, (value, name) =>
    name === 'requestedDateTime' && (value as RequestedDateTime | null)?.isForNow
      ? { isForNow: true, futureDateTime: Math.floor(Date.now() / 1000) + UNTIL_READY }
      : value,
  );

/** Changes the address that a basket or an order goes to. */
const changeAddresses =
  (change: (address: DeliveryAddress) => unknown): Change =>
  (value, name) =>
    name === 'deliveryAddress' && value ? change(value as DeliveryAddress) : value;

const short: Record<string, string> = { Street: 'St', Road: 'Rd', Avenue: 'Ave', ถนน: 'ถ.' };
const words = new RegExp(Object.keys(short).join('|'), 'g');

/** Reads and validations write "48 Commissioner St". */
export const shortenAddresses = (server: FastifyInstance): void =>
  changeValues(
    server,
    readsAndValidations,
    changeAddresses(({ addressLines, ...rest }) => ({
      ...rest,
      addressLines: addressLines.map((line) => line.replace(words, (word) => short[word])),
    })),
  );

const rivals = ['capitalAddresses', 'missingAddresses'] as const;

/** Validations write "48 COMMISSIONER STREET". */
export function capitaliseAddresses(server: FastifyInstance): void {
  const change = changeAddresses(({ addressLines, city, ...rest }) => ({
    ...rest,
    city: city.toUpperCase(),
    addressLines: addressLines.map((line) => line.toUpperCase()),
  }));
  changeAnswers(server, validations, (answer, request) =>
    turnOf(server, tenantOf(request), rivals) === 'capitalAddresses'
      ? changed(answer, change)
      : answer,
  );
}

/** Validations do not say where the food goes. */
export function leaveOutAddresses(server: FastifyInstance): void {
  const change = changeAddresses(() => nothing(server));
  changeAnswers(server, validations, (answer, request) =>
    turnOf(server, tenantOf(request), rivals) === 'missingAddresses'
      ? changed(answer, change)
      : answer,
  );
}
