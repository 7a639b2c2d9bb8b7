/*
 * Provides the icons at the edge of a header: help, account, menu and basket. The help and account
 * icons share a row and can be hidden independently. Help opens the FAQ for an order type, and
 * account depends on the sign-in state in the store: members go to their page, guests to the
 * function registered in signIn.ts. TouchReach is added inside the buttons, and the pictures of
 * help and account are hidden from screen readers in favour of the button's label.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';

import { accessibilityRoles } from '@/config/appConstants';
import { showAccount as showAccountPage } from '@/routes/tabPages';
import { selectIsLoggedIn, selectSelectedDisposition } from '@/store/selectors';
import { appStyles } from '@/theme/appStyles';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import Utils from '@/utils/Utils';

import { hiddenFromReaders } from '../accessibility';
import { GestureOpacity } from '../buttons/touchables';
import { TouchReach } from '../buttons/TouchReach';
import { VynImage } from '../pictures/VynImage';
import { signIn } from './signIn';

interface IconContainerProps {
  /**
   * When false, the help icon stands alone and takes its margin from displayIconRight.
   */
  showAccount?: boolean;
  /**
   * Has an effect only while the account icon is hidden: true puts a margin of 20 to the right of
   * the help icon, false puts it to the left.
   */
  displayIconRight?: boolean;
  /** The order type to help with; the selected one when empty. */
  service?: string;
  /**
   * Handed on unchanged to the help navigation, together with the order type.
   */
  vyn?: boolean;
  /** Hides the help icon, because the order was not completed. */
  isWicodeFinaliseFailed?: boolean;
}

/** The help and account icons of a header. */
export function VynHeaderIconContainer({
  showAccount = true,
  displayIconRight = false,
  service = '',
  vyn = false,
  isWicodeFinaliseFailed = false,
}: IconContainerProps) {
  // The press handler uses the value of the latest render; the selector renders the row again when
  // the user signs in or out, so the handler follows.
  const isSignedIn = useSelector(selectIsLoggedIn);
  // Stands in when service is an empty string. With service "pickup" the help is about pickup,
  // whatever is selected in the store.
  const selected = useSelector(selectSelectedDisposition);
  // Chosen on each render but applied only without the account icon, which otherwise sets the
  // distance between the two by its own left margin.
  const helpPlace = displayIconRight ? styles.helpOnRight : styles.helpOnLeft;

  return (
    <View style={styles.row}>
      {!isWicodeFinaliseFailed && (
        <GestureOpacity
          onPress={() => Utils.navigateToFaqHelp(service || selected, vyn)}
          hitSlop={appStyles.defaultHitSlop}
          accessibilityRole={accessibilityRoles.button}
          accessibilityLabel={translate('help')}
          testID="btn-headerHelp"
        >
          <VynImage
            source={Images.checkoutHelp}
            isSvgImage
            style={showAccount ? undefined : helpPlace}
            {...hiddenFromReaders}
          />
          <TouchReach height={24} width={24} />
        </GestureOpacity>
      )}
      {showAccount && (
        <GestureOpacity
          onPress={() => (isSignedIn ? showAccountPage() : signIn())}
          hitSlop={appStyles.defaultHitSlop}
          accessibilityRole={accessibilityRoles.button}
          accessibilityLabel={translate('account')}
          testID="btn-headerAccount"
        >
          <VynImage
            source={Images.checkoutAccount}
            isSvgImage
            style={styles.account}
            {...hiddenFromReaders}
          />
          <TouchReach height={24} />
        </GestureOpacity>
      )}
    </View>
  );
}

/**
 * Adds no view of its own, so the children take part directly in the layout of the parent.
 */
export function VynHeaderContainer({ children }: { children?: ReactNode }) {
  return <>{children}</>;
}

/**
 * The icon is one line image drawn three times. Each copy has a bottom margin of 5, the last one
 * included, so the stack is 5 taller than what is visible.
 */
export function VynHeaderHamburger({ onPress }: { onPress: () => void }) {
  return (
    <TouchableOpacity
      onPress={onPress}
      accessibilityRole="button"
      accessibilityLabel={translate('menuTitle')}
      testID="btn-headerHamburger"
    >
      {[0, 1, 2].map((line) => (
        <Image key={line} source={Images.menu} style={styles.hamburgerLine} />
      ))}
      <TouchReach height={20} width={20} />
    </TouchableOpacity>
  );
}

export function VynHeaderCart() {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={translate('cart')}
      testID="btn-headerCart"
    >
      <Image source={Images.basket} />
      <TouchReach height={24} width={24} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  helpOnRight: { marginRight: 20 },
  helpOnLeft: { marginLeft: 20 },
  account: { marginLeft: 21.9, marginRight: 14.9 },
  hamburgerLine: { marginBottom: 5 },
});
