/*
 * After a service has accepted a change, its answers may show the old values for a while. Such a
 * late answer is ignored, and the app keeps the values that it has. Every other answer is taken
 * over.
 */

/**
 * How long after a change a service may still answer without it. After an unclear answer the app waits
 * this long before it looks whether the change was made: too short a wait could send an order or a
 * payment twice.
 */
export const READ_LAG_MS = 3000;

interface Outdated {
  /** The former values, by which a late answer is recognised. */
  marks: string[];
  /** When the last change was made, in milliseconds. */
  since: number;
}

export interface HoldsChanges {
  outdated?: Record<string, Outdated>;
}

/** An old value that is still shown after this time is true: the change was undone elsewhere. */
export const LONGEST_DELAY = 60_000;

type Marks<State> = { [Field in keyof State]?: (value: State[Field]) => unknown };

/** For the table of a slice. `marks` picks from each field the part that a change can alter. */
export function lateReads<State extends HoldsChanges>(marks: Marks<State>) {
  const markOf = (field: string, fields: Partial<State>) => {
    const key = field as keyof State;
    return JSON.stringify(marks[key]?.(fields[key] as State[keyof State]));
  };

  const isLate = (field: string, read: Partial<State>, { outdated, ...held }: State) => {
    const { marks: before = [], since = 0 } = outdated?.[field] ?? {};
    const mark = markOf(field, read);
    return (
      Date.now() - since < LONGEST_DELAY &&
      before.includes(mark) &&
      mark !== markOf(field, held as Partial<State>)
    );
  };

  return {
    /** The slice's new fields after the back end has accepted a change of them. */
    changed(state: State, fields: Partial<State>): Partial<State> {
      const outdated = { ...state.outdated };
      for (const field of Object.keys(fields)) {
        const before = [...(outdated[field]?.marks ?? []), markOf(field, state)];
        outdated[field] = { marks: before, since: Date.now() };
      }
      return { ...fields, outdated };
    },

    /** The slice's new fields after they have been read; late ones keep the app's values. */
    read(state: State, fields: Partial<State>): Partial<State> {
      const late = Object.keys(fields).filter((field) => isLate(field, fields, state));
      const kept = Object.fromEntries(late.map((field) => [field, state[field as keyof State]]));
      const outdated = Object.fromEntries(late.map((field) => [field, state.outdated![field]]));
      return { ...fields, ...kept, outdated };
    },
  };
}
