/** Each order has its own clock, which can run fast, be stopped and be set. Ages are in seconds. */
export interface OrderClock {
  /** Epoch milliseconds at which it showed `age`. */
  since: number;
  age: number;
  /** How many of its seconds pass in a real one. */
  pace: number;
  isHeld: boolean;
}

export const ageOf = ({ since, age, pace, isHeld }: OrderClock): number =>
  isHeld ? age : age + ((Date.now() - since) / 1000) * pace;

/** The epoch seconds at which the clock showed or will show an age. */
export const momentOf = ({ since, age, pace }: OrderClock, at: number): number =>
  Math.round(since / 1000 + (at - age) / pace);

export const withClockAt = (clock: OrderClock, age: number): OrderClock => ({
  ...clock,
  age,
  since: Date.now(),
});

export const withHold = (clock: OrderClock, isHeld: boolean): OrderClock => ({
  ...withClockAt(clock, ageOf(clock)),
  isHeld,
});
