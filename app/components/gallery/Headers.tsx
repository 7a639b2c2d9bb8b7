/*
 * Shows the header parts in the combinations that screens use, without a navigator around them.
 * Each example places a left part, a title and a right part into `Bar`, which imitates the layout
 * of a real header. New combinations need only another `Bar`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';

import {
  VynHeaderBackButton,
  VynHeaderCart,
  VynHeaderCloseButton,
  VynHeaderCloseButtonDark,
  VynHeaderHamburger,
  VynHeaderIconContainer,
  VynHeaderRewardsAction,
  VynHeaderSelectPayment,
  VynHeaderTitle,
} from '../header';
import { Example, Section } from './Section';

/**
 * Longer than a header line is likely to hold, so that the titles must show how they deal with
 * overflow. The customising example puts still more words in front of it.
 */
const LONG_NAME = 'Double crispy burger with smoked cheese and house-made jalapeño relish';

const doNothing = () => undefined;

export function Headers() {
  return (
    <Section id="headers" title="Headers">
      <Example name="A stack screen, a pop-up">
        <Bar left={<VynHeaderBackButton />} title={<VynHeaderTitle headerTitle="Your orders" />} />
        <Bar
          title={<VynHeaderTitle headerTitle="Choose a store" />}
          right={<VynHeaderCloseButton />}
        />
      </Example>
      <Example name="Checkout, with help and account">
        <Bar
          left={<VynHeaderBackButton />}
          title={<VynHeaderTitle headerTitle="Checkout" showAccount />}
          right={<VynHeaderIconContainer />}
        />
      </Example>
      <Example name="A long product name, a product being customised">
        <Bar
          left={<VynHeaderBackButton />}
          title={<VynHeaderTitle headerTitle={LONG_NAME} isProductName />}
        />
        <Bar
          left={<VynHeaderBackButton />}
          title={<VynHeaderTitle headerTitle={`Customise your ${LONG_NAME}`} isPdpCustomization />}
        />
      </Example>
      <Example name="Offer, payment, on a dark ground, further icons">
        <Bar title={<VynHeaderRewardsAction />} />
        <Bar title={<VynHeaderSelectPayment headerTitle="Choose how to pay" />} />
        <Bar isDark right={<VynHeaderCloseButtonDark />} />
        <Bar
          left={
            <View style={styles.inset}>
              <VynHeaderHamburger onPress={doNothing} />
            </View>
          }
          right={
            <View style={styles.inset}>
              <VynHeaderCart />
            </View>
          }
        />
      </Example>
    </Section>
  );
}

/**
 * Every slot may be left out. An absent side leaves an empty container, and the title stays where
 * it was.
 */
interface BarProps {
  left?: ReactNode;
  title?: ReactNode;
  right?: ReactNode;
  isDark?: boolean;
}

/** A screen's header as the navigators lay it out. */
function Bar({ left, title, right, isDark }: BarProps) {
  // The sides are taken out of the flow, so the title is centred in the whole bar and not in the
  // space left between them. A wide title can therefore reach under the side parts unless it
  // limits its own width.
  return (
    <View style={[styles.bar, isDark && styles.dark]}>
      <View style={styles.left}>{left}</View>
      {title}
      <View style={styles.right}>{right}</View>
    </View>
  );
}

/**
 * The negative margin widens the bar by 20 on both sides beyond the content around it, so its
 * bottom line runs further out than the rest of the example.
 */
const styles = StyleSheet.create({
  bar: {
    height: 60,
    marginHorizontal: -20,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.LIGHT_GRAY,
  },
  dark: { backgroundColor: colors.BRAND_BLACK },
  left: { position: 'absolute', left: 0 },
  right: { position: 'absolute', right: 0 },
  inset: { paddingHorizontal: 12 },
});
