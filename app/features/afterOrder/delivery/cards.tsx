/*
 * Draws the cards of a delivery's page: the status while the order is under way, the red card once
 * it has arrived, and the card for reaching the driver and the store. The delivery rules supply
 * the state, whose entry switches parts of a card on and off, and the words arrive separately as
 * templates or finished texts. Templates are filled with the order's data either by SubStatus or,
 * for the two main headings, by a small function inside StatusCard. Times are worked out from the
 * order on each render, and no card keeps state of its own.
 */
import { Linking, StyleSheet, View } from 'react-native';

import { LiveText } from '@/components/messages/LiveText';
import { Txt } from '@/components/texts/Txt';
import { arrivalOf, deliveryInfoOf, orderTitle, orderWhen, textAt } from '@/features/orders';
import { captureException } from '@/platform/monitoring';
import type { Order } from '@/records/order';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { dialCall } from '../components/CancelSection';
import { isByCourier } from '../components/facts';
import { StepBar } from '@/components/loading/FillingBar';
import { Link, Links, Picture, Rule, Ticket } from '../components/layout';
import { SubStatus } from '../components/SubStatus';
import { type DeliveryStanding, stepBarOf } from '../rules/delivery';
import { fillTokens } from '../rules/statusContent';
import type { Words } from './useDelivery';

/**
 * Indexed by the entry's progressIndex, where a missing index counts as 0. An index of 3 or more
 * finds nothing here and falls back to the drawing of an order on its way. The drawing appears
 * only when the words bring no picture.
 */
const DRAWINGS = [Images.postorderAllSet, Images.postOrderTakeaway, Images.postOrderReady];

interface Props {
  order: Order;
  state: DeliveryStanding;
  words: Words;
}

/**
 * Renders nothing without a code, so callers may pass a PIN or a one-time code that has not
 * arrived yet.
 */
function Code({ title, code, testID }: { title: string; code?: string; testID: string }) {
  if (!code) return null;
  return (
    <View style={styles.code}>
      <Txt look="note" tone="grey" isCentred>
        {title}
      </Txt>
      <Txt look="title" tone="red" role="none" isCentred isPersonal testID={testID}>
        {code}
      </Txt>
    </View>
  );
}

export function StatusCard({ order, state, words, arrival }: Props & { arrival?: number }) {
  const { deliveryProgressBar, componentOptions } = useTenant();
  const options = componentOptions.app.deliveryTracking;
  const { entry } = state;
  // An empty text hides the whole block with the estimated arrival. An entry that does not mention
  // showEsimatedArrival counts as wanting the block.
  const shortTime = orderWhen(order, arrival, 'pastOrderTimeFormat');
  // True only when the tenant has the option on and the order is not for now. An order without
  // requestedDateTime also counts as not for now.
  const skipsFirst =
    Boolean(options.displayScheduleProgressBar) && !order.requestedDateTime?.isForNow;
  // May come out empty, in which case no bar is drawn.
  const bar = stepBarOf(state, deliveryProgressBar ?? 0, skipsFirst);
  // When the PIN is enabled and equals the one-time code, only the PIN is shown. With PIN 4821 and
  // code 4821 the customer sees one box; with PIN 4821 and code 9930, two.
  const { isPinEnabled, pin } = order.deliveryPinDetails ?? {};
  // The keys are in lower case because renderHeading lowers the template before filling it:
  // "##StoreName##" arrives as "##storename##". A new key with a capital letter would not match.
  const tokens = {
    storename: order.store?.name ?? '',
    time: shortTime,
    orderid: orderTitle(order),
  };
  // The template is lowered first and filled afterwards, so the store's name keeps its capitals.
  // Joining the pieces into one text drops their stress, which SubStatus would show in another
  // colour. A missing heading becomes an empty text.
  const renderHeading = (heading = '') =>
    fillTokens(heading.toLowerCase(), tokens)
      .map(({ text }) => text)
      .join('');

  return (
    <Ticket>
      {(entry.showEsimatedArrival ?? true) && shortTime !== '' && (
        <View>
          <Txt tone="grey" isCentred testID="txt-estimatedArrival">
            {translate('estimatedArrival')}
          </Txt>
          <Txt look="title" tone="red" role="none" isCentred testID="txt-deliveryTimer">
            {shortTime}
          </Txt>
        </View>
      )}
      <Txt look="strong" isCentred isPersonal>
        {renderHeading(words.mainHeadingOne)}
      </Txt>
      <Txt look="heading" tone="red" isCentred isPersonal>
        {renderHeading(words.mainHeadingTwo)}
      </Txt>
      <Picture
        drawing={DRAWINGS[entry.progressIndex ?? 0] ?? Images.postOrderOnthWay}
        url={words.imageSource}
      />
      {bar && <StepBar {...bar} />}
      <LiveText look="heading" isCentred isPersonal testID="txt-deliveryOrderStatus">
        {words.headline}
      </LiveText>
      <SubStatus
        template={words.subHeadline}
        order={order}
        moment={arrivalOf(order)}
        shortTime={shortTime}
        todayFormat="orderTrackingDateTimeFormat"
        isSplit={options.splitToShowDateTime}
        testID="txt-deliveryOrderSubStatus"
      />
      <Txt tone="grey" isCentred>
        {words.description && translate(words.description)}
      </Txt>
      {isPinEnabled && <Code title={translate('pinCode')} code={pin} testID="txt-delPinCode" />}
      {entry.displayOTP && !(isPinEnabled && pin === deliveryInfoOf(order)?.otp) && (
        <Code
          title={translate('otpText')}
          code={deliveryInfoOf(order)?.otp}
          testID="txt-otpNumber"
        />
      )}
    </Ticket>
  );
}

/**
 * A heading from the words is treated as a template and goes through SubStatus; otherwise a fixed
 * phrase with the time takes its place, worded differently for a courier. SubStatus gets the same
 * format for today and for later days, since it would otherwise write other days in its own
 * default format.
 */
export function DeliveryCompleted({ order, words }: Omit<Props, 'state'>) {
  const { componentOptions } = useTenant();
  const moment = deliveryInfoOf(order)?.actualDeliveryTime;
  // When this is empty the fixed heading stays blank, so the customer never sees "delivered at"
  // without a time.
  const shortTime = orderWhen(order, moment, 'pastOrderTimeFormat');
  return (
    <Ticket isRed>
      {words.mainHeadingOne ? (
        <SubStatus
          template={words.mainHeadingOne}
          {...{ order, moment, shortTime }}
          todayFormat="orderTrackingDateTimeFormat"
          laterFormat="orderTrackingDateTimeFormat"
          isSplit={componentOptions.app.deliveryTracking.splitToShowDateTime}
          tone="white"
        />
      ) : (
        <Txt look="heading" tone="white" isCentred testID="txt-deliveredAt">
          {shortTime &&
            `${translate(isByCourier(order) ? 'uberDeliveredAt' : 'deliveredAt')} ${shortTime}`}
        </Txt>
      )}
      <Picture drawing={Images.postDeliveryCompleted} url={words.imageSource} />
      <Txt look="title" tone="white" isCentred isPersonal>
        {words.headline || translate('enjoyMeal')}
      </Txt>
    </Ticket>
  );
}

/**
 * Spaces are removed so that the number fits in a link: "070 123 456" becomes "sms:070123456". An
 * empty number does nothing, and a failure to open the messaging app is reported instead of being
 * left as an unhandled rejection.
 */
const smsPhone = (number: string) =>
  number && Linking.openURL(`sms:${number.replace(/\s/g, '')}`).catch(captureException);

/** Who brings the food, and the ways to reach them and the store. */
export function ContactCard({ order, state: { entry, isRiderLate } }: Omit<Props, 'words'>) {
  const options = useTenant().componentOptions.app.deliveryTracking;
  // The courier's wording needs both a courier's order and an entry that asks for the courier's
  // card. A courier's order can still get the card through displayContactCard alone, and then it
  // has the ordinary wording.
  const isCourier = isByCourier(order) && entry.displayUberContactCard;
  if (!entry.displayContactCard && !isCourier) return null;

  // Name and number are looked up in the delivery info by means of the tenant's options, not in
  // fixed fields.
  const name = textAt(deliveryInfoOf(order), options.riderName);
  const phone = textAt(deliveryInfoOf(order), options.riderPhone);
  const usualSearch = entry.findingDriver ?? 'findingDriver';
  // Only the usual "findingDriver" is swapped for the courier's wording. A step that names another
  // text keeps it for couriers as well, and a late rider overrides both when the line is drawn.
  const search = isCourier && usualSearch === 'findingDriver' ? 'uberFindingDriver' : usualSearch;
  const text = translate(isCourier ? 'uberText' : 'text');
  const call = translate(isCourier ? 'uberCall' : 'callText');
  // The driver's link and the store's link show the same word, so the label adds whom each one
  // calls.
  const callLink = (who: string, number?: string) => (
    <Link
      text={call}
      label={`${call} ${who}`}
      icon={Images.whiteCallIcon}
      tone="white"
      onPress={() => dialCall(number)}
    />
  );

  // The name appears once a driver is found or the entry has an assignedStatus; until then the
  // card says that a driver is being sought. The links to the driver need a found driver and no
  // assignedStatus. The store's part depends on the tenant's option alone.
  return (
    <View style={styles.contact}>
      <Txt look="heading" tone="white" testID="txt-contactVYN">
        {translate('deliveryDriver')}
      </Txt>
      {entry.isDriverFound || entry.assignedStatus ? (
        <Txt tone="white" isPersonal>
          {`${name} ${entry.statusText ? translate(entry.statusText) : ''}`}
        </Txt>
      ) : (
        <Txt tone="white" testID="txt-findingDriver">
          {translate(isRiderLate ? 'itsBusyAndItsTakingAWhileToFindADriver' : search)}
        </Txt>
      )}
      {entry.isDriverFound && !entry.assignedStatus && (
        <View style={styles.row}>
          <Txt tone="white" isPersonal>
            {`${translate(isCourier ? 'uberContact' : 'contactText')} ${name}`}
          </Txt>
          <Links>
            {options.showSMSviewInContact && (
              <Link
                text={text}
                label={`${text} ${name}`}
                icon={Images.sms}
                tone="white"
                onPress={() => smsPhone(phone)}
              />
            )}
            {callLink(name, phone)}
          </Links>
        </View>
      )}
      {options.showStoreDetailsInContact && (
        <>
          <Rule />
          <Txt look="strong" tone="white">
            {translate('VynRestaurant')}
          </Txt>
          <View style={styles.row}>
            <Txt tone="white">{order.store?.name}</Txt>
            {callLink(order.store?.name ?? '', order.store?.phoneNumber)}
          </View>
        </>
      )}
    </View>
  );
}

/**
 * Ticket centres its children, so the code box needs alignSelf "stretch" to take the card's full
 * width.
 */
const styles = StyleSheet.create({
  code: { alignSelf: 'stretch', padding: 8, borderRadius: 8, backgroundColor: colors.WHITE },
  contact: { gap: 8, padding: 16, borderRadius: 12, backgroundColor: colors.BRAND_BLACK },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
});
