/** What keeps the app from starting; each has a page with a way on. */
export type StartUpProblem =
  /** The build names no country or no address to start from. */
  | 'settings'
  /** The configuration could not be had. */
  | 'configuration'
  /** A configuration came that the app cannot use. */
  | 'unusable'
  /** The CMS is out of reach or refuses the app. */
  | 'content';

export interface StartUpFacts {
  /** The device has been online once, and the first steps have run. */
  hasStarted: boolean;
  hasSettings: boolean;
  isConfigLoading: boolean;
  hasConfigResponse: boolean;
  /** A configuration is in force. */
  isConfigAvailable: boolean;
  isConfigUnusable: boolean;
  /** What the CMS answered; nothing while it has not. */
  isContentfulAuthorized?: boolean;
}

export type StartUpPhase =
  { name: 'launching' } | { name: 'running' } | { name: 'failed'; problem: StartUpProblem };

const failed = (problem: StartUpProblem): StartUpPhase => ({ name: 'failed', problem });

/**
 * Where the start stands. Once a configuration is in force and the CMS has answered, nothing that
 * goes wrong later (a failed refresh, an unusable answer) leads back out of `running`.
 */
export function startUpPhase(facts: StartUpFacts): StartUpPhase {
  if (facts.isConfigAvailable) {
    if (facts.isContentfulAuthorized) return { name: 'running' };
    return facts.isContentfulAuthorized === false ? failed('content') : { name: 'launching' };
  }
  if (!facts.hasSettings) return failed('settings');
  if (facts.isConfigUnusable) return failed('unusable');
  if (!facts.hasStarted || facts.isConfigLoading || facts.hasConfigResponse) {
    return { name: 'launching' };
  }
  // An answer that brought nothing ("unchanged" to an app that holds none) counts as a failure.
  return failed('configuration');
}
