import { useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { networkLog, startNetworkLogging, type LoggedRequest } from '@/platform/networkLog';
import { redactText } from '@/platform/monitoring';
import { colors } from '@/theme/colors';
import { brandSansMedium, BrandSansRegular } from '@/theme/fonts';

/** The recorded requests, newest first; the first look starts the recording. */
export function RequestList() {
  const requests = useSyncExternalStore(networkLog.subscribe, networkLog.current);
  useEffect(startNetworkLogging, []);

  if (requests.length === 0) {
    return (
      <Text style={[styles.url, BrandSansRegular()]}>
        No requests yet. They appear here as the app makes them.
      </Text>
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

function outcomeOf({ status, failure }: LoggedRequest): string {
  return failure ? 'failed' : String(status ?? '…');
}

function RequestRow({ request }: { request: LoggedRequest }) {
  const hasFailed = Boolean(request.failure) || (request.status ?? 0) >= 400;
  return (
    <View style={styles.row}>
      <View style={styles.summary}>
        <Text style={[styles.method, brandSansMedium()]}>{request.method}</Text>
        <Text style={[styles.outcome, brandSansMedium(), hasFailed && styles.failed]}>
          {outcomeOf(request)}
        </Text>
        <Text style={[styles.time, BrandSansRegular()]}>
          {request.milliseconds === undefined ? '' : `${request.milliseconds} ms`}
        </Text>
      </View>
      <Text style={[styles.url, BrandSansRegular()]} selectable>
        {redactText(request.url)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 14 },
  row: { gap: 4, paddingBottom: 14, borderBottomWidth: 1, borderBottomColor: colors.LIGHT_GRAY },
  summary: { flexDirection: 'row', gap: 10 },
  method: { color: colors.BLACK, fontSize: 14 },
  outcome: { color: colors.SAFE_GREEN, fontSize: 14 },
  failed: { color: colors.RED },
  time: { marginLeft: 'auto', color: colors.GRANITE_GRAY, fontSize: 14 },
  url: { color: colors.DARK_GRAY, fontSize: 13, lineHeight: 18 },
});
