/**
 * What each route may be given. The table of screens (`app/navigation/screens.ts`) adds its own, read
 * from the screens themselves.
 */
export interface ScreenParams {
  Tab: { screen?: string } | undefined;
  home: object | undefined;
}

/** Parameters of the routes that open as pop-ups. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the table fills it too
export interface PopUps {}

export type RouteName = keyof ScreenParams;
export type PopUpName = RouteName & keyof PopUps;

/** What follows a route's name in a call. It may be left out where the screen needs nothing. */
type Given<Name extends RouteName> = undefined extends ScreenParams[Name]
  ? [params?: ScreenParams[Name]]
  : [params: ScreenParams[Name]];

export type Opens = <Name extends RouteName>(name: Name, ...given: Given<Name>) => void;
export type OpensPopUp = <Name extends PopUpName>(name: Name, ...given: Given<Name>) => void;
/** With a `key`, a route can lie on top of another one of the same name. */
export type OpensUnderKey = <Name extends RouteName>(
  name: Name,
  ...given: [...Given<Name>, key?: string]
) => void;
