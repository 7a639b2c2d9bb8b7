/* The process of one journey. It has its own back end and browser, and does what `main.ts` asks. */
import { type Journey, journeys } from '../journeys/table';
import type { Case, Stop } from './cases';
import { Rehearsal } from './rehearsal';

export type Task =
  { record: Journey['tenant']; until?: string } | { run: Case; toTheEnd?: boolean };

export interface Report {
  stops?: Stop[];
  failure?: string;
}

let rehearsal: Rehearsal | undefined;

async function carryOut(task: Task): Promise<Report> {
  try {
    if ('record' in task) {
      const journey = journeys.find(({ tenant }) => tenant === task.record)!;
      rehearsal = await Rehearsal.record(journey, task.until);
      return { stops: rehearsal.stops };
    }
    await rehearsal!.run(task.run, task);
    return {};
  } catch (error) {
    if ('run' in task)
      await rehearsal?.photograph(`fault-${task.run.name.replace(/\W+/g, '-')}`).catch(() => {});
    return { failure: (error as Error).message };
  }
}

process.on('message', async (task: Task) => process.send?.(await carryOut(task)));
// The browser ends with this process.
process.on('disconnect', () => process.exit());
