/*
 * Times a short message and draws the one that confirms a new favourite. The hook only tells
 * whether to show something and leaves the drawing to its caller, so it works for other messages
 * too.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAnnouncement } from '@/components/messages/useAnnouncement';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Link } from './layout';

/** `const [isShown, show] = useToast(3000)`: it comes after the delay, if any, and goes by itself. */
export function useToast(millis: number, delay = 0) {
  // Undefined means hidden. A toast goes from waiting to shown and back to undefined.
  const [phase, setPhase] = useState<'waiting' | 'shown'>();
  useEffect(() => {
    if (!phase) return;
    const isWaiting = phase === 'waiting';
    // One timer serves both phases: `useToast(3000, 500)` waits 500 ms, then shows for 3000 ms.
    const timer = setTimeout(
      () => setPhase(isWaiting ? 'shown' : undefined),
      isWaiting ? delay : millis,
    );
    // Stops the timer when the phase or a duration changes, or when the component goes away.
    return () => clearTimeout(timer);
  }, [phase, millis, delay]);
  // Calling it while the toast is visible hides it and starts over from the delay; calling it
  // during the wait changes nothing.
  return [phase === 'shown', () => setPhase('waiting')] as const;
}

/** Says that an order is among the favourites now, and leads there. */
export function FavouriteToast() {
  const isBrief = useTenantValue('showBriefAddToFavouriteOrderToastMessage', false);
  const text = isBrief
    ? translate('addedToYourFavourites')
    : `${translate('addedToYour')} ${translate('favourites')}`;
  useAnnouncement(text);
  return (
    <View style={styles.toast}>
      <Link
        text={text}
        icon={Images.whiteFavouriteIcon}
        tone="white"
        onPress={() => navigation.navigate(popUpNavigation.ModelFavouriteMenu)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    bottom: 40,
    alignSelf: 'center',
    paddingHorizontal: 20,
    borderRadius: 8,
    backgroundColor: colors.BRAND_BLACK,
  },
});
