/**
 * Opening hours, day parts and deals all depend on the hour, so every file of tests begins at the
 * same moment, in Jest, the back end and the browser alike. From there time passes as usual.
 */
import beginning from './beginning.json';

/** As text, because a browser runs it too. Counts from the machine's time, however often it is run. */
const shiftBy = (millis: number) => `{
  const Real = (globalThis.MachineDate ??= Date);
  const realNow = (Real.machineNow ??= Real.now);
  const now = () => realNow.call(Real) + ${Math.round(millis)};
  Real.now = now;
  globalThis.Date = new Proxy(Real, {
    construct: (_, values, kind) => Reflect.construct(Real, values.length ? values : [now()], kind),
  });
}`;

const machineNow = Date.now;

/** Sets this process's clock, and with it that of the pages opened from now on. */
export function setClock(moment: string | number): void {
  new Function(shiftBy(new Date(moment).getTime() - machineNow()))();
}

setClock(beginning);

/** A script that sets a page's clock to this process's. */
export const sameClock = () => shiftBy(Date.now() - machineNow());
