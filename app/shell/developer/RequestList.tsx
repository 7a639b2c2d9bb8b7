/*
 * Lists the app's recorded web requests, one row each with method, outcome, duration and address.
 * The list holds no copy of the log: it subscribes to the external store and redraws when the
 * store reports a change.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { networkLog, startNetworkLogging, type LoggedRequest } from '@/platform/networkLog';
import { redactText } from '@/platform/monitoring';
import { colors } from '@/theme/colors';

/** The recorded requests, newest first; the first look starts the recording. */
export function RequestList() {
  // React compares the snapshots by identity, so `current` has to return the same array until the
  // log changes.
  const requests = useSyncExternalStore(networkLog.subscribe, networkLog.current);
  useEffect(startNetworkLogging, []);

  if (requests.length === 0) {
    return (
      <Txt look="small" tone="grey">
        No requests yet. They appear here as the app makes them.
      </Txt>
    );
  }
  return (
    <View style={styles.list}>
      {requests.map((request) => (
        <RequestRow key={request.id} request={request} />
      ))}
    </View>
  );
}

/**
 * A failure outranks any status, and a request with neither shows an ellipsis: status 404 gives
 * "404", an undefined one "…".
 */
function outcomeOf({ status, failure }: LoggedRequest): string {
  return failure ? 'failed' : String(status ?? '…');
}

function RequestRow({ request }: { request: LoggedRequest }) {
  // A request without a status counts as 0, so it is not red while it waits; 404 is red, 304 is
  // green.
  const hasFailed = Boolean(request.failure) || (request.status ?? 0) >= 400;
  return (
    <View style={styles.row}>
      <View style={styles.summary}>
        <Txt look="label">{request.method}</Txt>
        <Txt look="label" tone={hasFailed ? 'red' : 'green'}>
          {outcomeOf(request)}
        </Txt>
        <Txt look="detail" tone="grey" style={styles.time}>
          {request.milliseconds === undefined ? '' : `${request.milliseconds} ms`}
        </Txt>
      </View>
      <Txt look="small" tone="grey" selectable>
        {redactText(request.url)}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 14 },
  row: { gap: 4, paddingBottom: 14, borderBottomWidth: 1, borderBottomColor: colors.LIGHT_GRAY },
  summary: { flexDirection: 'row', gap: 10 },
  time: { marginLeft: 'auto' },
});
