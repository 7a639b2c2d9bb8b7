/*
 * Draws the bars for a customer without an order: one that starts an order and one that asks for
 * the phone's location. Starting an order resets leftover flags, records where to return, logs the
 * press and opens the order type popup. The location bar sends the customer to the settings, with
 * text, button and destination all chosen by the same test.
 */
import { Linking, Platform, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';

import { labelOnPhones } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { couponCopyAction } from '@/features/basket';
import { setNavigatedFromFindAVyn } from '@/features/stores';
import type { DispositionContent } from '@/records/market';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { promosandrewards, promosandrewardsFromHome } from '@/store/tenant/actions';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { logPlain } from '../analytics';
import { looks } from './looks';

/** The handler of a press that starts an order. The flags say where to return once it has a store. */
export const openDisposition =
  (dispatch: Dispatch, isFromPromos = false, isFromHome = false) =>
  () => {
    // All flags are set before the popup opens, so that it and the screens after it find them in
    // place. The first two are cleared on each press, because an earlier visit may have left them
    // raised.
    dispatch(setNavigatedFromFindAVyn(false));
    dispatch(couponCopyAction(false));
    // At most one return flag is raised, and promos wins: with both arguments true only
    // promosandrewards is dispatched. With neither, as in the bar below, no flag is touched here.
    if (isFromPromos) dispatch(promosandrewards(true));
    else if (isFromHome) dispatch(promosandrewardsFromHome(true));
    logPlain('startOrder');
    navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);
  };

/** The bar of a customer who has no order yet. */
export function NonLocalDispositionStarter(props: { dispositionStater?: DispositionContent }) {
  const dispatch = useDispatch();
  const { headline, supportedDispositions } = props.dispositionStater ?? {};
  // Uses || and not ??, so an empty button text from the CMS also falls back to the translated
  // one. The same text opens the label for screen readers, which keeps what is seen and what is
  // spoken in step.
  const text = supportedDispositions?.[0]?.fields?.buttonText || translate('startOrder');
  return (
    <View style={looks.bar}>
      <Txt look="heading" style={looks.barTexts} numberOfLines={2} testID="txt-disposition">
        {headline?.[0]?.fields?.headline || translate('startYourOrder')}
      </Txt>
      <ActionButton
        text={text}
        label={
          labelOnPhones(`${text} ${translate('doubleTaptoStartYourOrder')}`).accessibilityLabel
        }
        onPress={openDisposition(dispatch)}
        isMain
        style={looks.barButton}
        testID="btn-startYourOrder"
      />
    </View>
  );
}

/**
 * An iOS settings address, opened just in the branch that has already checked for iOS; other
 * platforms go through Linking.openSettings.
 */
const LOCATION_SERVICES = 'App-Prefs:Privacy&path=LOCATION';

/** Replaces that bar where the app may not know the phone's position. */
export function LocationDispositionStarter({ userLocationDenied = '' }) {
  // Tells location switched off for the whole phone from permission missing for this app. On
  // Android even "unavailable" gives false, so the customer reads the permission text and lands in
  // the app's own settings.
  const isSwitchedOff = Platform.OS === 'ios' && userLocationDenied === 'unavailable';
  const openAppSetting = () =>
    isSwitchedOff ? Linking.openURL(LOCATION_SERVICES) : Linking.openSettings();
  return (
    <View style={looks.bar}>
      <Icon source={Images.redLocation} size={20} />
      <Txt style={looks.fills}>
        {isSwitchedOff ? translate('turnOnMsg') : translate('allowLocationMsg')}
      </Txt>
      {/* A page cannot open the settings of its browser. */}
      {Platform.OS !== 'web' && (
        <ActionButton
          text={isSwitchedOff ? translate('turnOn') : translate('allowLocationBtn')}
          onPress={() => void openAppSetting()}
          style={looks.barButton}
          testID="btn-allowLocation"
        />
      )}
    </View>
  );
}
