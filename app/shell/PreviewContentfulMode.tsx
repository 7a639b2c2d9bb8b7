/*
 * Draws a small icon over the app while the content manager reports preview mode, and nothing
 * otherwise.
 */
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';

import { VynImage } from '@/components/pictures/VynImage';
import { CMSManager } from '@/content/CMSManager';
import { Images } from '@/theme/images';

/** Marks a run that shows unpublished content; touches go through to what lies below. */
export default function PreviewContentfulMode() {
  // React calls `subscribe` bare, so it must not rely on `this`. The second function is read again
  // after each notice.
  const isPreview = useSyncExternalStore(
    CMSManager.subscribe,
    () => CMSManager.getInstance().preview,
  );
  if (!isPreview) return null;
  return (
    <View style={styles.overlay} pointerEvents="none">
      <VynImage source={Images.ctflPreviewIcon} width={35} height={35} />
    </View>
  );
}

const styles = StyleSheet.create({ overlay: { ...StyleSheet.absoluteFill, zIndex: 90 } });
