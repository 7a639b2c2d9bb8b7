import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppState } from 'react-native';

const isAppShown = (): boolean => AppState.currentState !== 'background';

/** Whether the customer can see the page: it is in front, and so is the app or its browser tab. */
export function useIsShown(): boolean {
  const isFocused = useIsFocused();
  const [isOpen, setOpen] = useState(isAppShown);
  useEffect(() => {
    const changes = AppState.addEventListener('change', () => setOpen(isAppShown()));
    return () => changes.remove();
  }, []);
  return isFocused && isOpen;
}
