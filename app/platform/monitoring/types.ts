export interface MonitoringException {
  type: string;
  value: string;
  mechanism?: { type: string; handled: boolean };
}

/** One event of the error-monitoring service. */
export interface MonitoringEvent {
  message: string;
  exception?: { values: MonitoringException[] };
  /** Events with equal fingerprints are one problem. */
  fingerprint?: string[];
  request?: { url: string; method: string; headers: Record<string, string> };
  contexts?: Record<string, Record<string, unknown>>;
  tags?: Record<string, string>;
}

/** What the service is told: a finished event, or an error of which the client makes one. */
export type Report =
  | { event: MonitoringEvent }
  | { error: unknown; context?: Record<string, unknown>; isCrash?: boolean };
