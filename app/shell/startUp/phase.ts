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
 * How far the start has come. Once there is a configuration and the CMS has answered, the app stays
 * `running`, whatever fails later.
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
  // An answer without a configuration ("unchanged", to an app that has none) is a failure.
  return failed('configuration');
}
