import { brazeCustomUserAttributeFn, type BrazeFunction } from '../providers/braze';
import { DefaultProviders } from '../providers/defaults';
import type { fsLogOrderCompleted } from '../providers/fullStory';
import type { getGa4PredefinedFn } from '../providers/googleAnalytics';
import type { getMParticleAuthFn } from '../providers/mParticle';
import { Provider, type PayloadEntry, type Template } from '../providers/records';

/** The providers as the catalogue writes them, each doing what it does about any event. */
export const {
  GTMProvider: GTM,
  GA4Provider: GA4,
  BrazeProvider: Braze,
  EnhancedBrazeProvider: EnhancedBraze,
  MParticleProvider: MParticle,
  BranchProvider: Branch,
  AppsFlyerProvider: AppsFlyer,
  FSProvider: FullStory,
} = DefaultProviders;

/* The same for events about which a provider does something special. */
export const ga4 = (dataFunction: ReturnType<typeof getGa4PredefinedFn>) =>
  new Provider('GA4', [dataFunction]);
export const mParticle = (dataFunction: ReturnType<typeof getMParticleAuthFn>) =>
  new Provider('MParticle', [dataFunction]);
export const fullStory = (dataFunction: typeof fsLogOrderCompleted) =>
  new Provider('FullStory', [dataFunction]);
export const braze = (dataFunction: BrazeFunction) => new Provider('Braze', [dataFunction]);
export const bothBraze = (dataFunction: BrazeFunction) => [
  braze(dataFunction),
  new Provider('EnhancedBraze', [dataFunction]),
];

/** Keeps a customer's attributes up to date beside an event. */
export const userAttributes = <Placeholder extends string>(attributes: Template<Placeholder>) => ({
  userAttributes: attributes,
  userAttributeFn: brazeCustomUserAttributeFn,
});

type Split<Text extends string> = Text extends `${infer First} ${infer Rest}`
  ? First | Split<Rest>
  : Text;
type InWord<Word extends string> = Word extends `${string}=${infer Placeholder}`
  ? Placeholder
  : `%${Word}%`;
type InValue<Value> = Value extends string
  ? Value extends `${string}%${infer Word}%${string}`
    ? `%${Word}%`
    : never
  : Value extends (...details: never[]) => unknown
    ? never
    : Value extends readonly (infer Element)[]
      ? InValue<Element>
      : Value extends object
        ? { [Key in keyof Value]: InValue<Value[Key]> }[keyof Value]
        : never;
type InPart<Part> = Part extends string ? InWord<Split<Part>> : InValue<Part>;

/** "currency coupon=%couponCode%" as a record of the two fields. */
const fieldsIn = (text: string) =>
  Object.fromEntries(
    text.split(' ').map((word) => {
      const [field, placeholder = `%${field}%`] = word.split('=');
      return [field, placeholder];
    }),
  );

/**
 * The fields that a provider receives, in this order. A word alone takes the parameter of the same
 * name, "field=%parameter%" another one; records hold whatever is more than a parameter.
 */
export function fields<const Parts extends readonly (string | Record<string, unknown>)[]>(
  ...parts: Parts
): Template<InPart<Parts[number]>> {
  const data = {};
  for (const part of parts) {
    const record = typeof part === 'string' ? fieldsIn(part) : part;
    // Copies getters instead of their values, so that they are read for each event.
    Object.defineProperties(data, Object.getOwnPropertyDescriptors(record));
  }
  return data;
}

/** Events by their keys. */
export const events = <const Entries extends Record<string, readonly PayloadEntry[]>>(
  entries: Entries,
): Entries => entries;
