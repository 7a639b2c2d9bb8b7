/*
 * Tabs, prompts and links whose wording and layout depend partly on the tenant's settings. They
 * keep no state of their own: the chosen tab, the card size and the sign-in handler arrive as
 * props, so the parent stays in charge of them. Two blocks act by themselves instead of calling a
 * handler from the parent: the one for customers without a store starts the choice of an order
 * type, and the link to all promos navigates.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynImage } from '@/components/pictures/VynImage';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { offerDealTabs } from '@/config/appConstants/content';
import { couponCopyAction } from '@/features/basket';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenant, useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { type CardSize, offersStyles } from '../card/offersStyles';
import { chooseOrderType } from '../steps/ways';
import type { SignIn } from './useSignIn';

/* What stands around the cards of the offers list. */

export type OfferTab = keyof typeof offerDealTabs;

/**
 * Being a hook, it must be reached on each render. The components below call it in the middle of
 * their markup, which works because those places stand under no condition; wrapping one in a
 * condition would break the order of hooks.
 */
const useSignInText = () =>
  translate(useTenantValue('componentOptions.app.coupons.signInCardText', ''));

/**
 * Shows the selection but does not keep it: a press only calls `setSelectedTab`, and the mark
 * moves when the parent passes the new tab back. The tabs come from the values of `offerDealTabs`
 * while `OfferTab` is made of its keys, so each value must be a valid key. The same string also
 * serves as the translation key and the test id.
 */
export function ExtendedCouponTabView(props: {
  selectedTab: OfferTab;
  setSelectedTab: (tab: OfferTab) => void;
}) {
  return (
    <View role="tablist" style={styles.tabs}>
      {Object.values(offerDealTabs).map((tab) => {
        const isSelected = tab === props.selectedTab;
        return (
          <Pressable
            key={tab}
            role="tab"
            aria-selected={isSelected}
            aria-label={translate(tab)}
            onPress={() => props.setSelectedTab(tab)}
            style={[styles.tab, isSelected && styles.selectedTab]}
            testID={tab}
          >
            <Txt look="detail" tone={isSelected ? 'red' : 'grey'} isCentred>
              {translate(tab)}
            </Txt>
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The compact form of the invitation, which shares its text with the card below so that both
 * follow one setting.
 */
export const SignInLink = ({ goToSignIn }: SignIn) => (
  <View style={offersStyles.inset}>
    <TextLink
      text={useSignInText()}
      role="link"
      onPress={goToSignIn}
      isCentred
      testID="btn-exclusiveOffer"
    />
  </View>
);

/**
 * `isLow` drops the picture and uses the smaller text style, for the strip on the menu. `disabled`
 * comes with the sign-in props and blocks only the button.
 */
export function SignInCard(props: SignIn & { size: CardSize; isLow?: boolean }) {
  const { size, isLow, goToSignIn, disabled } = props;
  // Brings the card nearer to the height of the deals beside it by a minimum of twice the
  // picture's height: 300 for a picture of 150. It is a minimum, so a long text can still make the
  // card taller.
  const isAligned = useTenantValue(
    'componentOptions.app.coupons.alignSignInBannerWithCoupons',
    false,
  );
  return (
    <View
      style={[
        offersStyles.card,
        styles.note,
        { width: size.width },
        isAligned && { minHeight: 2 * size.picture },
      ]}
    >
      {!isLow && (
        <VynImage
          source={Images.signIn}
          svgWidth={96}
          svgHeight={96}
          style={styles.centred}
          {...hiddenFromReaders}
        />
      )}
      <Txt look={isLow ? 'name' : 'heading'} isCentred testID="txt-exclusiveOfferText">
        {useSignInText()}
      </Txt>
      <ActionButton
        text={translate('signIn')}
        isMain
        disabled={disabled}
        onPress={goToSignIn}
        testID="btn-goToSignIn"
      />
    </View>
  );
}

/**
 * Takes only the width from `size`; the height follows from the text.
 */
export function DefaultPromoCard({ size }: { size: CardSize }) {
  const isLong = useTenantValue('componentOptions.coupons.noAvailableCouponsLongText', false);
  const advice = translate('checkBackAgain');
  // A country whose translation gives no advice leaves that paragraph out, and the heading may use
  // its room: 13 lines instead of 11. Without the setting for long texts the heading stops at two
  // lines in either case.
  const longLines = advice ? 11 : 13;
  return (
    <View style={[offersStyles.card, styles.note, { width: size.width }]} testID="card-noDeals">
      <Txt
        look="heading"
        isCentred
        numberOfLines={isLong ? longLines : 2}
        style={offersStyles.capitals}
      >
        {translate('thatsAllForNow')}
      </Txt>
      {advice !== '' && (
        <Txt look="detail" tone="grey" isCentred>
          {advice}
        </Txt>
      )}
    </View>
  );
}

/**
 * The text comes from the tenant's settings as a translation key. The action comes from the list,
 * which binds it to the host page, so the band needs no knowledge of where it stands.
 */
export function SetLocationBand({ onPress }: { onPress: () => void }) {
  const textKey = useTenantValue('componentOptions.app.coupons.nonLocalizedText', '');
  return (
    <View style={[offersStyles.card, styles.note, styles.band]}>
      <Txt look="name" isCentred testID="txt-seePromosForYou">
        {translate(textKey)}
      </Txt>
      <ActionButton
        text={translate('setLocation')}
        isMain
        onPress={onPress}
        testID="btn-setLocation"
      />
    </View>
  );
}

/** Above the deals of a country that lists them without a store. */
export function NonLocalizedOffersView() {
  const dispatch = useDispatch();
  // The dispatch comes first, so that the store has been told before the steps for choosing an
  // order type begin.
  function findVyn() {
    dispatch(couponCopyAction(false));
    chooseOrderType();
  }
  return (
    <View style={[offersStyles.card, styles.note, styles.band]}>
      <VynImage
        source={Images.nearbyVyn}
        svgWidth={240}
        svgHeight={110}
        style={styles.centred}
        accessibilityLabel={translate('vynLocalOffers')}
      />
      <ActionButton text={translate('findVyn')} onPress={findVyn} testID="btn-findVynOffers" />
    </View>
  );
}

/**
 * The promos are either a tab or a screen on the stack, and the tenant's cart settings tell which
 * name to navigate to.
 */
export function ViewAllPromos() {
  const { navigateToPromosTab } = useTenant().componentOptions.app.cart;
  const navigateToPromos = () =>
    navigation.navigate(navigateToPromosTab ? tabNavigation.Promos : stackNavigation.OfferDeal);
  return (
    <Pressable
      role="button"
      aria-label={translate('viewAllPromos')}
      onPress={navigateToPromos}
      style={styles.viewAll}
      testID="btn-viewAllPromos"
    >
      <Txt look="detail" style={styles.words}>
        {translate('viewAllPromos')}
      </Txt>
      <VynImage source={Images.rightArrow} svgWidth={14} svgHeight={14} {...hiddenFromReaders} />
    </Pressable>
  );
}

/**
 * The link to all promos is at least 44 high for the finger, but its vertical margins of -8 let it
 * take up only 44 - 16 = 28 in the column. A selected tab changes the colour of its border and not
 * the width, so the tabs do not shift.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', marginHorizontal: 20 },
  tab: {
    flex: 1,
    minHeight: 44,
    justifyContent: 'center',
    borderBottomWidth: 2,
    borderColor: colors.LIGHT_GRAY,
  },
  selectedTab: { borderColor: colors.RED },
  note: { justifyContent: 'center', padding: 20, gap: 16 },
  band: { alignSelf: 'stretch', marginHorizontal: 20 },
  centred: { alignSelf: 'center' },
  viewAll: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    marginHorizontal: 20,
    marginVertical: -8,
  },
  words: { flexShrink: 1 },
});
