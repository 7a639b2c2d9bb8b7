/**
 * What each route may be given. The table of screens (`app/navigation/screens.ts`) adds its own, read
 * from the screens themselves.
 */
export interface ScreenParams {
  Tab: { screen?: string } | undefined;
  home: object | undefined;
}

/** Those that open as pop-ups. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the table fills it too
export interface PopUps {}

export type RouteName = keyof ScreenParams;
export type PopUpName = RouteName & keyof PopUps;
