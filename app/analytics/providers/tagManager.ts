/*
 * Pushes the filled payload alone; the event name is returned, not sent.
 */
import type { DataFunction, Payload } from './records';

interface DataLayer {
  push: (payload: Payload) => unknown;
}

export const pushFn: DataFunction<DataLayer> = async (dataLayer, eventName, payload) => {
  dataLayer.push(payload);
  return eventName;
};
