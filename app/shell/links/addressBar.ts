import type { NavigationState, PartialState } from '@react-navigation/native';

export type ReadPath = (path: string) => PartialState<NavigationState> | undefined;

/** A phone hands over whole links; one that names no page changes nothing. */
export const fromAddressBar = (read: ReadPath): ReadPath => read;
