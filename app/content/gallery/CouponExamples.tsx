/*
 * Shows coupon cards and promotion lists in their states without asking a server for coupons.
 * Cards get a sample coupon directly, while lists get a hook that returns a fixed result and a
 * module from `listOf` that sets layout and background. Both draw on `couponStates`, so a state
 * added there turns up in the grid and in the lists that use `useCoupons`.
 */
import { StyleSheet, View } from 'react-native';

import { Example, Section } from '@/components/gallery/Section';
import { flexibleLayoutType, templateColors } from '@/config/appConstants/content';
import { PageModuleType, type PromotionListModule } from '@/domain/flexibleContent/models';
import { colors } from '@/theme/colors';
import { deviceWidth } from '@/theme/fonts';

import FlexibleCardComponent from '../coupons/FlexibleCardComponent';
import { CouponsComponent, type CouponsResult } from '../flexible/promotions/CouponsComponent';
import { WholeWidth } from './WholeWidth';
import { couponStates, pictureOf, words } from './samples';

const { LIST, HORIZONTAL, SINGLE } = flexibleLayoutType;

/**
 * These have the shape of a data hook, so a list can be given any outcome: data, an error or
 * waiting. Fields left out stay undefined, as in `useFailed`, which has neither data nor a loading
 * flag.
 */
const useCoupons = (): CouponsResult => ({ data: Object.values(couponStates()) });
/**
 * Object.values keeps the order in which `couponStates` lists its keys, so slice(1, 5) skips the
 * product and takes the four deals from 'Deal that ends' to 'Pickup only'; reordering the samples
 * changes this example.
 */
const useFew = (): CouponsResult => ({ data: Object.values(couponStates()).slice(1, 5) });
const useTwo = (): CouponsResult => ({ data: Object.values(couponStates()).slice(1, 3) });
const useNone = (): CouponsResult => ({ data: [] });
const useFailed = (): CouponsResult => ({ isError: true });
const useWaiting = (): CouponsResult => ({ isLoading: true });

function listOf(layout: string, backgroundStyle: string): PromotionListModule {
  const { listTitle, listText } = words();
  // Cuts off the scheme, leaving an address that starts with two slashes; one without http: or
  // https: passes unchanged.
  const background = pictureOf('table').replace(/^https?:/, '');
  return {
    type: PageModuleType.Promotion,
    title: listTitle,
    promoType: 'Public',
    layout,
    description: null,
    plainTextDescription: listText,
    pictogram: null,
    productBackgroundImage: {
      title: '',
      description: '',
      url: background,
      width: 800,
      height: 600,
    },
    backgroundStyle,
  };
}

/**
 * The extra entry has no coupon, and `!coupon` turns that into the loading state. `listOf` is
 * called here just for its background picture, so its two arguments do not matter.
 */
export const CouponCards = () => (
  <Section id="coupon-cards" title="Coupon cards">
    <View style={styles.grid}>
      {Object.entries({ ...couponStates(), 'On its way': undefined }).map(([state, coupon]) => (
        <Example key={state} name={state}>
          <FlexibleCardComponent
            cardData={coupon}
            isLoading={!coupon}
            productBackgroundImage={listOf('', '').productBackgroundImage}
            containerStyle={styles.column}
            customStyle={styles.card}
          />
        </Example>
      ))}
    </View>
  </Section>
);

export const CouponLists = () => (
  <Section id="coupon-lists" title="Promotion lists">
    <Example name="Two columns">
      <WholeWidth>
        <CouponsComponent getCoupons={useCoupons} module={listOf(LIST, templateColors.light)} />
      </WholeWidth>
    </Example>
    <Example name="One row, on dark ground">
      <WholeWidth>
        <CouponsComponent
          getCoupons={useCoupons}
          module={listOf(HORIZONTAL, templateColors.dark)}
        />
      </WholeWidth>
    </Example>
    <Example name="One row of two">
      <WholeWidth>
        <CouponsComponent getCoupons={useTwo} module={listOf(HORIZONTAL, templateColors.light)} />
      </WholeWidth>
    </Example>
    <Example name="Carousel">
      <WholeWidth>
        <CouponsComponent getCoupons={useFew} module={listOf(SINGLE, templateColors.light)} />
        <CouponsComponent getCoupons={useFew} module={listOf(SINGLE, templateColors.dark)} />
      </WholeWidth>
    </Example>
    <Example name="On their way">
      <WholeWidth>
        <CouponsComponent getCoupons={useWaiting} module={listOf(LIST, templateColors.light)} />
        <CouponsComponent getCoupons={useWaiting} module={listOf(SINGLE, templateColors.light)} />
      </WholeWidth>
    </Example>
    <Example name="Not to be had">
      <WholeWidth>
        <CouponsComponent getCoupons={useFailed} module={listOf(LIST, templateColors.dark)} />
        <CouponsComponent getCoupons={useFailed} module={listOf(SINGLE, templateColors.light)} />
      </WholeWidth>
    </Example>
    <Example name="None">
      <WholeWidth>
        <CouponsComponent getCoupons={useNone} module={listOf(LIST, templateColors.dark)} />
      </WholeWidth>
    </Example>
  </Section>
);

/**
 * Two columns together take the device width less 60: at 390 each is 165 wide, and space-between
 * puts the rest of the row between them.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  column: { width: (deviceWidth - 60) / 2 },
  card: { backgroundColor: colors.WARM_GRAY },
});
