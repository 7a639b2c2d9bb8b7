/*
 * Draws the cart screen and connects the hooks behind it. `changes` and `checkout` are created
 * once here and handed down, so the button, the lines, the prices and the popups see the same
 * running work. Changes and visit both speak through `say`, which fills the one timed message
 * shown as a toast. Whether the basket has food chooses between the full cart and the empty one,
 * and focus decides whether the offers and the stop prompt are mounted.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { Toast } from '@/components/messages/Toast';
import { selectCartCount } from '@/features/basket';
import { tabNavigation } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { useLanguage } from '@/utils/language/translation';

import { CartCheckOutComponent } from '../components/CartCheckOutComponent';
import { CartLandingMainComponent } from '../components/CartLandingMainComponent';
import { EmptyCart } from '../components/EmptyCart';
import { OrderBar } from '../components/OrderBar';
import { ArrivalOffers, StopPrompt } from '../components/popUps';
import { CartLandingPriceDetailsComponent } from '../components/PriceDetails';
import { useCartContent } from './useCartContent';
import { useCartVisit } from './useCartVisit';
import { useChanges, type Word } from './useChanges';
import { useCheckout } from './useCheckout';
import { useFoodDonation } from './useFoodDonation';

const MESSAGE_MILLIS = 3000;

/** What is in the basket, what it costs, and the way on to checkout. */
export function CartLandingComponent({ navigation, route }: ScreenProps) {
  const language = useLanguage();
  const isFocused = useIsFocused();
  const { enableFloatingCheckout, componentOptions } = useTenant();
  const { isDispositionHeaderSticky, isDispositionHeaderScrollable } = componentOptions.app.cart;
  const hasFood = useSelector(selectCartCount) > 0;
  const [message, say] = useTimedMessage<Word>(MESSAGE_MILLIS);
  const changes = useChanges(say);
  const checkout = useCheckout(navigation);
  const content = useCartContent(isFocused);
  // Needs the results of the hooks above it: the donation text from `content`, and `changes` so
  // that a donation runs like any other change of the basket.
  const donation = useFoodDonation(content.foodDonation, changes, isFocused);
  useCartVisit(isFocused, say);

  // Whoever has pressed checkout for this basket is not offered its add-ons again.
  const [hasPressed, setHasPressed] = useState(false);
  // State is set during rendering here, so React renders again at once, before the add-ons can be
  // drawn for an outdated value. The check on `hasPressed` ends the loop after one extra pass.
  if (hasFood && checkout.isRunning && !hasPressed) setHasPressed(true);
  // An emptied basket ends the memory, so the next food that is added gets its offers again.
  if (!hasFood && hasPressed) setHasPressed(false);

  // One element with two possible places: inside the price details, or in the foot below the
  // scrolling part. `enableFloatingCheckout` picks one of them, and both places need food in the
  // basket.
  const button = <CartCheckOutComponent checkout={checkout} isBusy={changes.isRunning} />;
  // Under this name the cart lies above the tabs, and a header stands between it and the notch.
  const hasHeader = route.name === tabNavigation.Cart;
  // The key mounts everything below anew when the language changes, while the hooks above keep
  // their state. Touches are blocked only in the inner view during checkout, so the stop prompt
  // and the questions, which stand outside it, can still be answered. The toast's layer covers the
  // scrolling part but lets touches through.
  return (
    <SafeAreaView key={language} edges={hasHeader ? [] : ['top']} style={styles.page}>
      {isDispositionHeaderSticky && <OrderBar />}
      <View style={styles.page} pointerEvents={checkout.isRunning ? 'none' : 'auto'}>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          automaticallyAdjustKeyboardInsets
          showsVerticalScrollIndicator={false}
        >
          {isDispositionHeaderScrollable && <OrderBar />}
          {hasFood ? (
            <CartLandingMainComponent changes={changes} utensils={content.utensils}>
              <CartLandingPriceDetailsComponent
                changes={changes}
                charge={content.charge}
                donation={donation}
              >
                {!enableFloatingCheckout && button}
              </CartLandingPriceDetailsComponent>
            </CartLandingMainComponent>
          ) : (
            isFocused && <EmptyCart />
          )}
        </ScrollView>
        <View style={StyleSheet.absoluteFill} pointerEvents="none">
          {message && (
            <Toast
              {...(typeof message === 'string'
                ? { message }
                : { message: message.warning, source: Images.error })}
              toastContainerStyle={!enableFloatingCheckout && styles.aboveButton}
              isLive
            />
          )}
        </View>
      </View>
      {hasFood && enableFloatingCheckout && <View style={styles.foot}>{button}</View>}
      {isFocused && hasFood && (
        <ArrivalOffers changes={changes} donation={donation} isReturning={hasPressed} />
      )}
      {isFocused && <StopPrompt checkout={checkout} />}
      {changes.questions}
    </SafeAreaView>
  );
}

/**
 * The toast's layer ends above the floating foot. Without that foot the button is part of the
 * scrolling content, and `aboveButton` lifts the toast by 104 instead.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  foot: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: colors.LIGHT_GRAY,
  },
  aboveButton: { bottom: 104 },
});
