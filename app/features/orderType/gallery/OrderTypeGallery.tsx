/*
 * Puts the order type bars, pickers and event parts on one page, fed by the market's content and
 * the order context in the store. The schedule component joins them only when there is a
 * disposition to show.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { SectionHeading } from '@/components/page/SectionHeading';

import { SelectOrderHomeLocal, SelectOrderHomeNon } from '../components/HomePickers';
import { LocationDispositionStarter, NonLocalDispositionStarter } from '../components/StartBars';
import { EventTimeSelector } from '../event/EventTimeSelector';
import { MagicButtonComponent } from '../event/MagicButtonComponent';
import { ScheduleDeliveryComponent } from '../screens/ScheduleDeliveryComponent';
import { selectOrderContext } from '../selectors';
import { useMarketOrderTypes } from '../useMarketOrderTypes';

/** Bars and pickers. What shows an order shows the one in hand, if there is one. */
export default function OrderTypeGallery() {
  // Supplies the headlines for the first bar and the whole content for the two pickers.
  const content = useMarketOrderTypes();
  const { store, disposition, geolocationResult } = useSelector(selectOrderContext);
  // Pickers show their second headline.
  const picker = { ...content, headline: [{}, ...(content.headline ?? [])] };
  // The bar takes the headlines as they are, while the pickers get an empty one in front: `[A, B]`
  // becomes `[{}, A, B]`, so that `A` stands second. Missing headlines leave just the empty one.
  // `isCartPage` lets the magic button component show its link to the time finder too, and
  // `createBasket` does nothing, so the reorder sample makes no basket through it.
  return (
    <View style={styles.page}>
      <NonLocalDispositionStarter dispositionStater={{ headline: content.headline }} />
      <LocationDispositionStarter userLocationDenied="denied" />
      <SelectOrderHomeNon dispositionModule={picker} />
      <SelectOrderHomeLocal dispositionModule={picker} />
      <EventTimeSelector />
      <MagicButtonComponent isCartPage />
      {!!disposition && (
        <>
          <SectionHeading title="Ordering again" />
          <ScheduleDeliveryComponent
            params={{ storeData: store, geolocationResult }}
            reorder={{ createBasket: () => undefined }}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 16 } });
