/*
 * Greets the customer beside or below a brand mark, in one form for the home page and another for
 * the account page. Login state, first name, order history and the title settings are gathered
 * once into a Greeted value, which both forms build on. The home form adds links to offers and to
 * the account where settings and data allow them. The account form puts a greeting from
 * greetingsMessage before the name.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLoggedIn, selectProfile } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { greetingsMessage } from '@/utils/language/greetings';
import { translate } from '@/utils/language/translation';

import { CmsPicture } from '../components/CmsPicture';
import { looks, MARGIN } from '../components/looks';
import { getFirstName, type Greeted, greetingOf } from '../rules/greeting';

const OPTIONS = 'componentOptions.app.home';

interface Props {
  /** The greeting of the account page, by the time of day and without links. */
  account?: boolean;
  /** The address of a picture that stands in place of the chain's mark. */
  brandMark?: string;
}

/**
 * Combines store and tenant settings into the value the greeting rules work with. Both hooks for
 * the title run on each render, even when no title is shown, to keep the hook order fixed.
 */
function useGreeted(): Greeted {
  const loggedIn = useSelector(selectIsLoggedIn);
  const { basic, favouriteOrders, pastOrders } = useSelector(selectProfile);
  const hasTitle = useTenantValue('componentOptions.homePage.greeting.showMrMiss', false);
  const isFirst = useTenantValue('componentOptions.homePage.greeting.showMrMissToLeft', true);
  // The side counts only if titles are switched on. With showMrMiss on and showMrMissToLeft off,
  // title is 'after'; with showMrMiss off it is undefined whatever the side.
  const side = isFirst ? 'before' : 'after';
  return {
    loggedIn,
    firstName: basic.firstName,
    hasOrders: favouriteOrders.length + pastOrders.length > 0,
    title: hasTitle ? side : undefined,
  };
}

/**
 * A text with an arrow, underlined to look like a link but announced as a button. The optional
 * label replaces the visible text for screen readers, which helps where the text is as short as
 * "view".
 */
function Link(props: { text: string; label?: string; onPress: () => void; testID: string }) {
  return (
    <Pressable
      onPress={props.onPress}
      role="button"
      accessibilityLabel={props.label}
      style={({ pressed }) => [looks.row, styles.link, pressed && looks.pressed]}
      testID={props.testID}
    >
      <Txt style={styles.underlined}>{props.text}</Txt>
      <ArrowRight size={16} color={colors.BRAND_BLACK} />
    </Pressable>
  );
}

/**
 * The event is logged before the page changes. The link that calls this is drawn for logged-in
 * customers only, so no login check is needed here.
 */
function viewOffers() {
  logEvent('viewHomePageOffer', { '%eventType%': EventType.Other });
  navigation.navigate(stackNavigation.OfferDeal);
}

/**
 * Takes the fields of Greeted directly as its props. The offers line needs its setting, a login
 * and at least one coupon; the account link needs its setting and at least one favourite or past
 * order.
 */
function HomeGreeting(greeted: Greeted) {
  const showsOffers = useTenantValue(`${OPTIONS}.welcomeBanner.showOffersLink`, false);
  const showsAccount = useTenantValue(`${OPTIONS}.welcomeBanner.showMyAccountLink`, false);
  // Selecting the count rather than the list means that a new list of the same length causes no
  // redraw. A cart without coupons counts as 0, which hides the offers line.
  const offers = useSelector(
    (state: RootState) => state.cartReducer.applicableCoupons?.length ?? 0,
  );
  // The plain greeting is also the accessibility label; the exclamation mark is added only to the
  // visible text.
  const greeting = greetingOf(greeted, translate);
  return (
    <>
      <Txt
        look="heading"
        isPersonal
        numberOfLines={2}
        accessibilityLabel={greeting}
        testID="txt-userWelcomeMsg"
      >
        {`${greeting}!`}
      </Txt>
      {showsOffers && greeted.loggedIn && offers > 0 && (
        <View style={looks.row}>
          <Txt tone="grey" style={looks.shrinks}>
            {`${translate('weHave')} ${offers} ${translate('newOffersForYou')}`}
          </Txt>
          <Link
            text={translate('view')}
            label={translate('viewNewOffers')}
            onPress={viewOffers}
            testID="btn-viewNewOffers"
          />
        </View>
      )}
      {showsAccount && greeted.hasOrders && (
        <Link
          text={translate('myAccount')}
          onPress={() => navigation.navigate(stackNavigation.Account)}
          testID="btn-myAccount"
        />
      )}
    </>
  );
}

/** Greets the customer, by name where it is known. */
export function WelcomeMessageBanner({ account = false, brandMark }: Props) {
  const greeted = useGreeted();
  // The picture from brandMark is drawn only if an address was passed and this setting is off. In
  // the remaining cases BrandMark stands in its place.
  const isUnbranded = useTenantValue(`${OPTIONS}.hideBrandMark`, false);
  // An empty first name falls back too, not just a missing one. Only the account form uses this
  // name; the home form gets greeted unchanged and leaves a missing name to greetingOf.
  const name = greeted.firstName || translate('namelessGreeting');
  return (
    <View style={[styles.banner, !account && styles.oneLine]}>
      {brandMark && !isUnbranded ? (
        <CmsPicture
          picture={{ fields: { file: { url: brandMark } } }}
          fit="contain"
          style={styles.mark}
        />
      ) : (
        <BrandMark />
      )}
      <View style={looks.shrinks}>
        {account ? (
          <Txt look="title" isPersonal aria-level={2} testID="txt-guestWelcomeMsg">
            {`${greetingsMessage()}${getFirstName(name, greeted.title, translate)}!`}
          </Txt>
        ) : (
          <HomeGreeting {...greeted} />
        )}
      </View>
    </View>
  );
}

/**
 * The link keeps a touch height of 44, while its margins of -8 above and below let it take up only
 * 28 in the layout.
 */
const styles = StyleSheet.create({
  banner: { alignItems: 'flex-start', gap: 12, padding: MARGIN, backgroundColor: colors.WARM_GRAY },
  oneLine: { flexDirection: 'row', alignItems: 'center' },
  mark: { width: 30, height: 20 },
  link: { alignSelf: 'flex-start', minHeight: 44, marginVertical: -8 },
  underlined: { textDecorationLine: 'underline' },
});
