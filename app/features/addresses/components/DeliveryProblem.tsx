/*
 * Explains why an address cannot be ordered to and offers ways on. The problem picks the message;
 * only notServed also brings the switch to takeaway and the list of other delivery services. That
 * list comes from the store and is requested when the block first mounts, unless it is already
 * there, on its way or has failed. A press on a service opens its link outside the app's own
 * screens.
 */
import { useEffect, useRef } from 'react';
import { type LayoutChangeEvent, Linking, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { SectionHeading } from '@/components/page/SectionHeading';
import { ContentfulImage } from '@/components/pictures/ContentfulImage';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { deliveryLocalisationKeys } from '@/config/appConstants';
import { CMSManager } from '@/content/CMSManager';
import { captureException } from '@/platform/monitoring';
import type { DeliveryAggregator } from '@/records/cmsPages';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { getDeliveryAggregator } from '../actions';
import type { DeliveryProblem as Problem } from '../useDeliveryStart';
import { WayOn } from './WayOn';

/**
 * Without onTakeaway the message stands without that way on.
 */
interface Props {
  problem: Problem;
  /** The order can be collected instead. */
  onTakeaway?: () => void;
  /** Called once, with its position on the page. */
  onAppear: (y: number) => void;
}

/**
 * The keys must cover each value of Problem, since the message is looked up without a fallback.
 */
const messages = {
  notServed: 'noStoresWithDeliveryHeader',
  notFound: 'invalidAddressHeader',
  noAnswer: 'addressNotChecked',
} as const;

/** Why there is no order to this address, and what else the customer can do. */
export function DeliveryProblem({ problem, onTakeaway, onAppear }: Props) {
  // Also true for notFound and noAnswer, where nothing is known about delivery yet. It only means
  // that a refusal has not been established, so takeaway and other services are not offered.
  const isServed = problem !== 'notServed';
  // A ref, not state: noting the first layout must not cause another render.
  const hasAppeared = useRef(false);
  // onLayout fires again when the block changes size, for example when the services arrive and
  // make it taller. Only the first position is passed on, so the parent is not told again.
  const appear = ({ nativeEvent }: LayoutChangeEvent) => {
    if (!hasAppeared.current) onAppear(nativeEvent.layout.y);
    hasAppeared.current = true;
  };
  return (
    <View style={styles.block} onLayout={appear} testID="delivery-error-view">
      <WayOn
        message={translate(messages[problem])}
        label="switchToTakeaway"
        onPress={isServed ? undefined : onTakeaway}
        testID="btn-retry"
      />
      {!isServed && <OtherServices />}
    </View>
  );
}

/** Other companies that deliver the chain's food. */
function OtherServices() {
  const dispatch = useDispatch();
  const { response, error, isLoading } = useSelector(
    ({ deliveryAggregatorReducer }: RootState) => deliveryAggregatorReducer,
  );
  // Entries without fields drop out, as flatMap flattens the empty array to nothing: two entries
  // of which one has no fields give one service.
  const services = (response.deliveryAggregators?.items ?? []).flatMap(
    ({ fields }) => fields ?? [],
  );
  // Only the value from the first render counts, because the effect below runs once. An earlier
  // error therefore prevents a new request on mount.
  const isWanted = services.length === 0 && !error && !isLoading;
  useEffect(() => {
    if (!isWanted) return;
    const { DELIVERY_AGGREGATORS_SERVICE: content_type } = deliveryLocalisationKeys;
    const contentFull = { content_type, include: '1' };
    dispatch(getDeliveryAggregator({ object: CMSManager.getInstance().client, contentFull }));
    // Asked for once: an empty answer stays empty.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);

  // Covers loading, failure and an empty answer alike: the heading and the closing note do not
  // appear without a service to go with them.
  if (services.length === 0) return null;
  return (
    <View style={styles.block}>
      <SectionHeading title={translate('otherDeliveryServices')} />
      <View style={styles.tiles}>
        {services.map((service) => (
          <ServiceTile key={service.name} service={service} />
        ))}
      </View>
      <Txt look="note" tone="grey">
        {translate('storesVaryMessage')}
      </Txt>
    </View>
  );
}

/**
 * Failures are caught and reported here, so the caller can drop the promise without leaving an
 * unhandled rejection. If the phone cannot open the link, nothing happens.
 */
async function open(link = ''): Promise<void> {
  try {
    if (await Linking.canOpenURL(link)) await Linking.openURL(link);
  } catch (error) {
    captureException(error);
  }
}

function ServiceTile({ service: { name = '', link, logo } }: { service: DeliveryAggregator }) {
  const { file, title = '' } = logo?.fields ?? {};
  // The picture's own size is passed on when the content system gives it; a missing width or
  // height falls back to 64 separately. The style still sets the frame to 64 by 64.
  const { width = LOGO, height = LOGO } = file?.details?.image ?? {};
  return (
    <TouchableOpacity
      style={styles.tile}
      onPress={() => void open(link)}
      accessibilityRole="link"
      accessibilityLabel={name}
    >
      <ContentfulImage
        imageUrl={file?.url ?? ''}
        alt={title}
        width={String(width)}
        height={String(height)}
        styles={styles.logo}
      />
      <View style={styles.name}>
        <Txt look="label" style={styles.link}>
          {name}
        </Txt>
        <VynImage source={Images.redirect} isSvgImage {...hiddenFromReaders} />
      </View>
    </TouchableOpacity>
  );
}

/**
 * Must stay above the styles, which read it while the module loads. The tile reads it only when it
 * renders.
 */
const LOGO = 64;

const styles = StyleSheet.create({
  block: { gap: 12 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: {
    flexGrow: 1,
    flexBasis: '40%',
    alignItems: 'center',
    gap: 8,
    padding: 14,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
  },
  logo: { width: LOGO, height: LOGO },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  link: { textDecorationLine: 'underline' },
});
