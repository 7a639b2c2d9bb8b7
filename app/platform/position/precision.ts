import type { Accuracy } from '@/records/shared';

/** Phones that give their position only roughly, or are indoors, are off by more, and by kilometres. */
const PRECISE_METRES = 200;

/** Whether the point can be somebody's address. A rough one only tells which stores are near. */
export const isPrecise = ({ accuracy }: Accuracy): boolean => (accuracy ?? 0) <= PRECISE_METRES;
