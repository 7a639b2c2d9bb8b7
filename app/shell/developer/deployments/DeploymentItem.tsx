/*
 * Draws one row for a deployment and starts its installation when pressed. The hook does the
 * installing and reports whether it is under way, which disables the row and brings up the spinner
 * and the percentage. Download progress goes through a ref straight to the percentage, so the row
 * is not redrawn for each step.
 */
import { useRef } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { brandSansMedium } from '@/theme/fonts';
import { DayJsUtil } from '@/utils/time/dateTime';

import { formatBytes } from './formatBytes';
import type { Release } from './getDeployments';
import { useDeploymentOnPress } from './hooks';
import { Progress } from './Progress';

interface DeploymentItemProps {
  name?: string;
  releaseInfo?: Partial<Release>;
  deploymentKey: string;
  isCurrent?: boolean;
  setIsModalVisible?: (isVisible: boolean) => void;
}

/**
 * One shared function as the default, so a row can be used without a modal around it.
 */
const doNothing = () => undefined;

/** One deployment with its latest release; a press installs it. */
export function DeploymentItem({
  name = '',
  releaseInfo = {},
  deploymentKey,
  isCurrent = false,
  setIsModalVisible = doNothing,
}: DeploymentItemProps) {
  // Holds the percentage's setter while that component is mounted. It is empty before and after,
  // so the optional call below drops a fraction that arrives then.
  const progressRef = useRef<((fraction: number) => void) | undefined>(undefined);
  const { isSyncing, onPress } = useDeploymentOnPress({
    deploymentKey,
    releaseInfo,
    onProgress: (fraction) => progressRef.current?.(fraction),
    setIsModalVisible,
  });
  const { description, size, target_binary_range: target, upload_time: uploaded } = releaseInfo;
  // Absent facts leave no line: an empty description or a size of 0 is falsy and is filtered out,
  // where an unfiltered 0 would be drawn as text. A size of 1536 gives "Size: 1.5 KB". The
  // remaining texts also serve as React keys, so they need to differ within a row.
  const lines = [
    description,
    size && `Size: ${formatBytes(size)}`,
    target && `Target version: ${target}`,
    uploaded && `Updated: ${DayJsUtil.dayjs(uploaded).format('MMM DD, YYYY h:mma')}`,
  ].filter(Boolean);

  return (
    <Pressable
      onPress={() => void onPress()}
      disabled={isSyncing}
      style={styles.item}
      accessibilityRole="button"
      accessibilityState={{ busy: isSyncing, selected: isCurrent }}
    >
      <View style={styles.header}>
        <Text style={[styles.badge, brandSansMedium()]}>{releaseInfo.label}</Text>
        <Text
          style={[styles.name, brandSansMedium(), isCurrent && styles.current]}
          numberOfLines={1}
        >
          {name}
        </Text>
        {isSyncing && (
          <>
            <ActivityIndicator size={28} color={colors.RED} />
            <Progress progressRef={progressRef} />
          </>
        )}
      </View>
      {lines.map((line) => (
        <Txt key={line} look="detail" tone="grey">
          {line}
        </Txt>
      ))}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  item: {
    gap: 4,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: colors.LIGHT_GRAY,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 32 },
  badge: {
    minWidth: 32,
    paddingHorizontal: 8,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: colors.LIGHT_GRAY,
    color: colors.BLACK,
    fontSize: 12,
    lineHeight: 32,
    textAlign: 'center',
  },
  name: { flex: 1, color: colors.BLACK, fontSize: 17 },
  current: { color: colors.RED, textDecorationLine: 'underline' },
});
