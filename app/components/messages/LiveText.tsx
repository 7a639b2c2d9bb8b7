import type { ComponentProps } from 'react';
import { Platform } from 'react-native';

import { wordsIn } from '../accessibility';
import { Txt } from '../texts/Txt';
import { useAnnouncement } from './useAnnouncement';

/** A message that comes up by itself: screen readers say it as soon as they have finished. */
export function LiveText(props: ComponentProps<typeof Txt>) {
  // iPhones know no live regions.
  const isRegion = Platform.OS === 'android';
  useAnnouncement(props.accessibilityLabel ?? wordsIn(props.children), { isRegion });
  return <Txt accessibilityLiveRegion="polite" {...props} />;
}
