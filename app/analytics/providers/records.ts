import type { AnalyticsProvider } from './names';

/** What one provider receives of one event. */
export type Payload = Record<string, unknown>;

/** Turns a payload into calls on a provider's kit. Results and errors are ignored. */
export type DataFunction<Kit = never> = (
  kit: Kit,
  eventName: string,
  payload: Payload,
) => Promise<unknown>;

/** A provider, with the functions that handle the events of this record. */
export class Provider {
  constructor(
    readonly name: AnalyticsProvider,
    readonly dataFunctions: readonly DataFunction[],
  ) {}

  static provider(name: AnalyticsProvider, dataFunctions: DataFunction[]): Provider {
    return new Provider(name, dataFunctions);
  }
}

/**
 * Field names with their values: placeholders such as "%currency%", which are filled from an event's
 * parameters, or anything fixed. The type argument lists the placeholders.
 */
export interface Template<Placeholder extends string = string> {
  readonly [field: string]: unknown;
  readonly [placeholders]?: Placeholder;
}
declare const placeholders: unique symbol;

/** The same fields of an event for one or several providers. */
export interface PayloadEntry<Placeholder extends string = string> {
  /** Without providers the entry is never sent. */
  providers?: readonly Provider[];
  /** What these providers call the event, where it differs. */
  eventName?: string;
  data?: Template<Placeholder>;
  userAttributes?: Template<Placeholder>;
  userAttributeFn?: DataFunction;
}

/** One event of the catalogue. */
export class Event<Name extends string = string, Placeholder extends string = string> {
  constructor(
    readonly name: Name,
    readonly payload: readonly PayloadEntry<Placeholder>[],
  ) {}
}
