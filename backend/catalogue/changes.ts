import type { FastifyInstance } from 'fastify';

import type { Switch } from '../control/switches';

/** Changes that were made to the menu on the control page. */
export interface MenuChanges {
  /** Ids of items and options, in every store. */
  soldOut: Set<string>;
  /** Ids of items. */
  dearer: Set<string>;
  /** The day part that was running at `from` (epoch seconds) ends this many minutes later. */
  earlyEnd?: { from: number; minutes: number };
  /** Epoch seconds. */
  modifiedAt: number;
}

export const nowInSeconds = () => Math.floor(Date.now() / 1000);

export const newMenuChanges = (): MenuChanges => ({
  soldOut: new Set(),
  dearer: new Set(),
  modifiedAt: nowInSeconds(),
});

const changesOf = (server: FastifyInstance) => server.memory.of(newMenuChanges);

/** Headers give dates in whole seconds, and two changes within one second must still differ. */
function touch(changes: MenuChanges) {
  changes.modifiedAt = Math.max(nowInSeconds(), changes.modifiedAt + 1);
}

const notice = 'when the menu is next opened';

const listSwitch = (title: string, list: 'soldOut' | 'dearer', id: string): Switch => ({
  title,
  notice,
  isOn: (server) => changesOf(server)[list].has(id),
  set: (server, on) => {
    changesOf(server)[list][on ? 'add' : 'delete'](id);
    touch(changesOf(server));
  },
});

const endSwitch = (title: string, minutes: number): Switch => ({
  title,
  notice,
  isOn: (server) => changesOf(server).earlyEnd?.minutes === minutes,
  set: (server, on) => {
    changesOf(server).earlyEnd = on ? { from: nowInSeconds(), minutes } : undefined;
    touch(changesOf(server));
  },
});

export const menuSwitches: Record<string, Switch> = {
  'sold-out-dish': listSwitch('The Classic Burger is sold out', 'soldOut', 'classic-burger'),
  'sold-out-option': listSwitch('Extra cheese is sold out', 'soldOut', 'M-121'),
  'dearer-dish': listSwitch('The Classic Burger costs more', 'dearer', 'classic-burger'),
  'day-part-ends-soon': endSwitch('The menu of the day ends in 16 minutes', 16),
  'day-part-ends-now': endSwitch('The menu of the day ends in a minute', 1),
};
