import { useEffect } from 'react';
import { AccessibilityInfo, Platform, Text, type TextProps } from 'react-native';

interface Props extends TextProps {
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
    <Text accessibilityLabel={accessibilityLabel} accessibilityLiveRegion="polite" {...rest}>
      {children}
    </Text>
  );
}
