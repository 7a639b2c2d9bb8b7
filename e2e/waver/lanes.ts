import { type ChildProcess, fork } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';

import type { Outcome, Walk } from './walk';

/** So many walks side by side; the others wait for a free lane. */
export function openLanes(count: number) {
  const free = Array.from({ length: count }, () =>
    fork(join(__dirname, 'lane.ts'), { stdio: ['ignore', 'ignore', 'inherit', 'ipc'] }),
  );
  const all = [...free];
  const waiting: ((lane: ChildProcess) => void)[] = [];

  async function walk(task: Walk): Promise<Outcome> {
    const lane = free.pop() ?? (await new Promise<ChildProcess>((take) => waiting.push(take)));
    lane.send(task);
    const [outcome] = (await once(lane, 'message')) as [Outcome];
    const next = waiting.shift();
    if (next) next(lane);
    else free.push(lane);
    return outcome;
  }
  return { walk, close: () => all.forEach((lane) => lane.disconnect()) };
}
