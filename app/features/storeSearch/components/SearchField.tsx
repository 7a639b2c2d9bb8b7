/*
 * Draws the search input and, above it, the links for signing in and for using the phone's
 * position. What is typed, cleared or focused is passed straight to the search object, and the
 * text shown comes back from there, so the field holds no text itself. The one piece of state here
 * is whether the sign-in page is open.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { logEvent } from '@/analytics';
import { LoginManager } from '@/auth/LoginManager';
import VynTextInputWithSecondaryImage from '@/components/inputs/VynTextInputWithSecondaryImage';
import { replayPrivacy } from '@/components/sessionReplay';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import type { StoreSearch } from '../screens/useStoreSearch';
import { looks } from './parts';

/** Cannot be pressed again while the sign-in page is open. */
function SignInLink() {
  const [isOpen, setOpen] = useState(false);
  const signIn = () => {
    // Handed over as both callbacks, so that either of them frees the link again.
    const release = () => setOpen(false);
    // Comes before the launch: if a callback ran at once, a later setOpen(true) would undo it and
    // the link would stay disabled.
    setOpen(true);
    logEvent('localisationSignIn');
    void LoginManager.launchAuthSignIn(false, '', null, release, release);
  };
  return (
    <TextLink
      look="label"
      text={translate('signIn')}
      onPress={signIn}
      disabled={isOpen}
      testID="btn-signIn"
    />
  );
}

/** The field, below the two ways that spare typing: signing in, and the phone's position. */
export function SearchField({ search }: { search: StoreSearch }) {
  // For a courier the field is read-only and shows preFilledAddress, or the query where that is
  // empty.
  const { isDelivery, isCourier, step, params, tell } = search;
  const { app, storeSelection } = useTenant().componentOptions;
  const { showSearchFieldPlaceholder, showConfirmCtaForMap } = app.storeSearch;
  // The selector has to stand first: behind the setting, && could skip the hook and change the
  // order of hooks between renders.
  const offersSignIn =
    !useSelector(selectIsLoggedIn) && storeSelection.showDispositionSignInSection;
  // With the stores listed for a confirmed pin, the link to the phone's position is taken away.
  const isPinConfirmed = isDelivery && showConfirmCtaForMap && step === 'list';
  // Serves as the field's accessibility label too once there is text, because the placeholder is
  // then out of sight.
  const placeholder = isDelivery
    ? translate('enterYourDeliveryAddress')
    : translate(
        showSearchFieldPlaceholder ? 'searchByLocation' : 'addressBoxPlaceHolderForSearchStore',
      );
  return (
    <View style={styles.top}>
      <View style={styles.links}>
        {offersSignIn && (
          <View style={styles.signIn}>
            <Txt look="detail" tone="grey" style={looks.shrinks} testID="txt-alreadyMember">
              {translate('alreadyMember')}
            </Txt>
            <SignInLink />
          </View>
        )}
        {!isPinConfirmed && (
          <TextLink
            look="label"
            text={translate('useMyLocation')}
            icon={Images.blackLocationIcon}
            iconSize={18}
            onPress={search.getUserCurrentLocation}
            testID="txt-useMyLocation"
          />
        )}
      </View>
      <View {...replayPrivacy('fs-mask')}>
        <VynTextInputWithSecondaryImage
          value={(isCourier && params.preFilledAddress) || search.query}
          editable={!isCourier}
          changeText={search.type}
          onCloseCrossIcon={search.clear}
          onFocus={() => tell({ type: 'fieldLeft', hasLeftField: false })}
          onBlur={() => tell({ type: 'fieldLeft', hasLeftField: true })}
          placeHolderText={placeholder}
          accessibilityLabel={search.query && placeholder}
          accessibilityHint={translate('suggestionText')}
          imageSourceSearch={Images.redLocation}
          imageSourceCrossIcon={Images.darkCancel}
          isSvgImage
          containerStyle={[styles.field, search.error && styles.invalid]}
        />
      </View>
    </View>
  );
}

/**
 * The invalid style has to set both colours: the borderBottomColor from field would win over
 * borderColor alone and leave the lower edge as it was.
 */
const styles = StyleSheet.create({
  top: { paddingHorizontal: 20, paddingTop: 4, paddingBottom: 8 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
  signIn: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 4 },
  field: {
    height: 52,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.MEDIUM_DARK_GRAY,
    borderBottomColor: colors.MEDIUM_DARK_GRAY,
  },
  invalid: { borderColor: colors.RED_ORANGE, borderBottomColor: colors.RED_ORANGE },
});
