import type { Anniversary } from '@/records/profile';

export const MOST_ANNIVERSARIES = 3;

export type DatePart = 'month' | 'day';

/** An anniversary while it is edited. */
export interface Entry {
  name: string;
  /** Counts from 1. */
  month?: number;
  day?: number;
  /** It came from the profile: opening one of its lists keeps the value. */
  isStored: boolean;
  open: Partial<Record<DatePart, boolean>>;
}

export const blankEntry: Entry = { name: '', isStored: false, open: {} };

export const entriesOf = (stored: readonly Anniversary[] = []): Entry[] =>
  stored.length === 0
    ? [blankEntry]
    : stored.map(({ anniversaryName, anniversaryMonth, anniversaryDay }) => ({
        name: anniversaryName ?? '',
        month: Number(anniversaryMonth),
        day: Number(anniversaryDay),
        isStored: true,
        open: {},
      }));

/** An anniversary has no year, so February always has its 29th. */
export const daysIn = (month?: number) =>
  month ? new Date(Date.UTC(2024, month, 0)).getUTCDate() : 0;

export const toggleList = (entry: Entry, part: DatePart): Entry => ({
  ...entry,
  ...(!entry.isStored && { [part]: undefined }),
  open: { ...entry.open, [part]: !entry.open[part] },
});

/** After another month has been chosen, the day has to be chosen again. */
export const pick = (entry: Entry, part: DatePart, value: number): Entry => ({
  ...entry,
  day: undefined,
  [part]: value,
  open: { ...entry.open, [part]: false },
});

/** Nothing while an entry is incomplete. */
export function anniversariesOf(entries: readonly Entry[]): Anniversary[] | undefined {
  const complete = entries.flatMap(({ name, month, day }) =>
    name.trim() && month && day
      ? { anniversaryMonth: month, anniversaryDay: day, anniversaryName: name }
      : [],
  );
  return complete.length === entries.length ? complete : undefined;
}
