import { Refusal } from '../shared/errors';
import type { KeptOrder } from './book';
import { ageOf, withClockAt } from './clock';
import { canBefall, type Fate, fates } from './fates';
import { currentStep, stepsOf } from './life';

/* What customers and the control page do to an order's life. */

const setAge = (kept: KeptOrder, age: number) => {
  kept.clock = withClockAt(kept.clock, age);
};

export function checkIn(kept: KeptOrder): void {
  kept.checkedInAt ??= ageOf(kept.clock);
}

/** Goes on to the next step. A pickup order that waits for its customer is checked in. */
export function takeNextStep(kept: KeptOrder): void {
  const age = ageOf(kept.clock);
  const next = stepsOf(kept).find(({ at }) => at > age);
  if (next) setAge(kept, next.at);
  else if (currentStep(kept).name === 'placed' && kept.facts.service === 'pickup') checkIn(kept);
}

/** Takes steps until the order is at the one with that name. */
export function goToStep(kept: KeptOrder, name: string): void {
  const passed = [currentStep(kept).name];
  while (passed.at(-1) !== name) {
    takeNextStep(kept);
    const reached = currentStep(kept).name;
    if (passed.includes(reached)) {
      throw new Refusal(409, 'UNKNOWN_STEP', `This order only passes ${passed.join(', ')}`);
    }
    passed.push(reached);
  }
}

/** Lets the fate happen now. */
export function meetFate(kept: KeptOrder, fate: Fate): void {
  if (!canBefall(fate, kept.facts.service)) {
    throw new Refusal(409, 'WRONG_FATE', `"${fate}" befalls only a ${fates[fate].befalls}`);
  }
  if (fates[fate].befalls === 'pickup' && kept.checkedInAt === undefined) {
    goToStep(kept, 'checkedIn');
  }
  Object.assign(kept, { fate, fateAt: ageOf(kept.clock) });
  const steps = stepsOf(kept);
  setAge(kept, (steps.find(({ name }) => name === fate) ?? steps[steps.length - 1]).at);
}
