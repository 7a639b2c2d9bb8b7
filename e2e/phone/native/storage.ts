/*
 * Builds a Map from the texts stored for a place; its `set`, `delete` and `clear` first change the
 * map and then tell its whole content, so that the receiver can replace its copy.
 */
import { start, tell } from './outside';

/** Stored texts that outlast the app. `phone.ts` is told of every change. */
export function kept(place: string): Map<string, string> {
  const values = new Map(Object.entries(start.stored[place] ?? {}));
  const tellAll = () => tell('keep', place, Object.fromEntries(values));
  const change =
    <Given extends unknown[], Result>(method: (...given: Given) => Result) =>
    (...given: Given): Result => {
      // The built-in methods were read before `Object.assign` puts these over them, so this call
      // does not recurse.
      const result = method.apply(values, given);
      tellAll();
      return result;
    };
  return Object.assign(values, {
    set: change(values.set),
    delete: change(values.delete),
    clear: change(values.clear),
  });
}
