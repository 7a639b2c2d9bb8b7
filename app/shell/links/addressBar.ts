import type { NavigationState, PartialState } from '@react-navigation/native';

export type ReadPath = (path: string) => PartialState<NavigationState> | undefined;

/** Only browsers need this: phones pass whole links, and ignore those that name no page. */
export const fromAddressBar = (read: ReadPath): ReadPath => read;
