import { type ComponentProps, useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

import { Txt } from '../texts/Txt';

interface Props extends ComponentProps<typeof Txt> {
  children: string;
}

/** A message that comes up by itself: screen readers say it as soon as they have finished. */
export function LiveText({ children, accessibilityLabel, ...rest }: Props) {
  const spoken = accessibilityLabel ?? children;
  useEffect(() => {
    // iOS knows no live regions.
    if (Platform.OS !== 'ios' || !spoken) return;
    AccessibilityInfo.announceForAccessibilityWithOptions(spoken, { queue: true });
  }, [spoken]);
  return (
    <Txt accessibilityLabel={accessibilityLabel} accessibilityLiveRegion="polite" {...rest}>
      {children}
    </Txt>
  );
}
