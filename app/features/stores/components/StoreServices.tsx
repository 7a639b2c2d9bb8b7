/*
 * Lists a store's order types as small rows with an icon: those it offers with a tick, and those
 * it lacks with another sign. Both lists read the first channel and pass its services through
 * `displayed`, so they agree on what counts as offered. Each draws nothing without a channel, and
 * both leave the drawing of a row to `ServiceRow`.
 */
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { ChannelServices, CollectionPoint } from '@/records/store';
import { type Drawing, Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';

/** Where the orders of one type are handed over. */
interface Collection {
  service: string;
  points: CollectionPoint[];
}

interface Props {
  /** What the store offers, by channel; only the first entry counts. */
  channels: ChannelServices[];
  /**
   * Matched to the services by `service`; the first match gives the row its points, and a service
   * without one gets no brackets.
   */
  collections?: Collection[];
  /** How much of a special event's food is left. */
  availability?: string;
}

/**
 * Drops the services for which the app has no display name, since a row would have no text for
 * them. A channel without services counts as an empty list.
 */
const displayed = (services: string[] = []) =>
  services.filter((service) => getDisplayDispositionType(service));

/** The order types that a store offers in the app. */
export function AvailableServices({ channels, collections = [], availability }: Props) {
  if (channels.length === 0) return null;
  return (
    <View style={styles.list}>
      {displayed(channels[0].services).map((service) => (
        <ServiceRow
          key={service}
          service={service}
          icon={Images.greenColorTick}
          points={collections.find((collection) => collection.service === service)?.points}
        />
      ))}
      {availability && (
        <Txt
          look="firm"
          style={styles.text}
          testID="txt-storeCardDispositionType"
        >{`${translate('availability')} ${availability}`}</Txt>
      )}
    </View>
  );
}

interface MissingProps extends Pick<Props, 'channels'> {
  /** The order types that the country has. */
  allServices: readonly string[];
}

/** The order types that a store does not offer in the app. */
export function UnavailableServices({ channels, allServices }: MissingProps) {
  if (channels.length === 0) return null;
  const offered = displayed(channels[0].services);
  // Keeps the order of `allServices`: with A, B and C in the country and C and A offered, only B
  // is left.
  const missing = allServices.filter((service) => !offered.includes(service));
  if (missing.length === 0) return null;
  return (
    <View style={styles.list}>
      {missing.map((service) => (
        <ServiceRow key={service} service={service} icon={Images.whiteExclamatry} />
      ))}
    </View>
  );
}

interface RowProps {
  service: string;
  icon: Drawing;
  points?: CollectionPoint[];
}

function ServiceRow({ service, icon, points = [] }: RowProps) {
  // The collection point's own name goes first, and `name` steps in only where that is null or
  // undefined. The first hyphen is taken out to form the translation key, so "drive-thru" is
  // looked up as "drivethru".
  const names = points.map(({ collectionPointName, name = '' }) =>
    translate((collectionPointName ?? name).replace('-', '')),
  );
  return (
    <View style={styles.row}>
      <VynImage source={icon} isSvgImage svgWidth={12} svgHeight={12} {...hiddenFromReaders} />
      <Txt look="firm" style={styles.text} testID="txt-storeCardAvailableServices">
        {getDisplayDispositionType(service)}
        {names.length > 0 && ` (${names.join(', ')})`}{' '}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 22 },
});
