import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext, useEffect } from 'react';
import { AccessibilityInfo, Platform, type View } from 'react-native';

/**
 * Moves the screen reader to an element of the header when its screen comes to the front. iOS does
 * so by itself; elsewhere the reader would stay where the last screen was touched.
 */
export function useScreenReaderFocus(element: RefObject<View | null>): void {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (Platform.OS !== 'android') return;
    let isInFront = false;
    const takeFocus = () => {
      if (isInFront || !element.current) return;
      isInFront = true;
      AccessibilityInfo.sendAccessibilityEvent(element.current, 'focus');
    };
    if (!navigation || navigation.isFocused()) takeFocus();
    const stopHearing = [
      navigation?.addListener('focus', takeFocus),
      navigation?.addListener('blur', () => {
        isInFront = false;
      }),
    ];
    return () => stopHearing.forEach((stop) => stop?.());
  }, [navigation, element]);
}
