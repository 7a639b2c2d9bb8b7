/*
 * Spreads walks over forked processes that share one queue. A walk's promise waits in the queue
 * with its task, and is resolved by the message of the lane that took it, or with a fault if that
 * lane ends first.
 */
import { type ChildProcess, fork } from 'node:child_process';
import { join } from 'node:path';

import type { Outcome, Walk } from './walk';

interface Job {
  task: Walk;
  done: (outcome: Outcome) => void;
}

/** Runs `count` walks at a time. The others wait for a free lane, best one of their country. */
export function openLanes(count: number) {
  const waiting: Job[] = [];
  const free = new Set<() => void>();
  const lanes = new Set<ChildProcess>();

  function open(): void {
    const lane = fork(join(__dirname, 'lane.ts'), {
      stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
      env: { ...process.env, NODE_TEST_CONTEXT: undefined },
    });
    let job: Job | undefined;
    let country = '';
    // With country "in" and "za", "in" waiting, the second is taken. Without a match, -1 becomes 0
    // and the oldest goes first. An empty queue leaves `job` undefined, which marks the lane as
    // idle.
    function takeNext() {
      const place = waiting.findIndex(({ task }) => task.tenant === country);
      [job] = waiting.splice(Math.max(place, 0), 1);
      if (!job) return void free.add(takeNext);
      country = job.task.tenant;
      lane.send(job.task);
    }
    lane.on('message', (outcome: Outcome) => {
      job?.done(outcome);
      takeNext();
    });
    lane.on('exit', () => {
      lanes.delete(lane);
      // Otherwise a later walk could be sent to the ended process.
      free.delete(takeNext);
      if (!job) return;
      const fault = 'A lane has ended';
      job.done({ ...job.task, fault, message: fault, had: [], story: [] });
      // Without a new lane, the waiting walks would wait for ever.
      open();
    });
    lanes.add(lane);
    takeNext();
  }
  for (let opened = 0; opened < count; opened += 1) open();

  function walk(task: Walk): Promise<Outcome> {
    return new Promise((done) => {
      waiting.push({ task, done });
      // If no lane is free, `take` is undefined and the job stays queued until a lane finishes.
      const [take] = free;
      free.delete(take);
      take?.();
    });
  }
  return { walk, close: () => lanes.forEach((lane) => lane.disconnect()) };
}
