/*
 * Offers a donation that is sold as an item of the menu, so the amount given is simply the
 * quantity of a basket line. One form is a tick box for a single unit, the other a set of tiles
 * with an entry for other amounts. Both run their requests as the change 'charity'. The tiles
 * first put the question about gift cards, then add, set or remove the line, and stop the asking
 * once that has worked.
 */
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { ADD_LUMEN } from '@/config/appConstants';
import {
  convertCurrency,
  selectCart,
  setShowAddLumenModal,
  useGiftCardQuestion,
} from '@/features/basket';
import { selectFlatMenu } from '@/features/menu';
import { openAddress } from '@/platform/appLinks';
import { captureException } from '@/platform/monitoring';
import type { BasketLine } from '@/records/basket';
import { selectMarket } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { buildRedirectionUrl } from '@/utils/customer/redirection';
import { translate } from '@/utils/language/translation';

import { addPlainItem, removeLine, setQuantity } from '../requests';
import { MOST_CHARITY_UNITS, tileHeld, type Tile } from '../rules/donations';
import type { Changes } from '../screens/useChanges';
import { CharityPicture, DonationTiles } from './DonationTiles';
import { layout, TickRow } from './parts';

/** The item of the menu that stands for the donation or the bag. */
export function useServiceItem(field: 'addLumen' | 'carryBag') {
  // Matched by the name the tenant has set for this field. Where several items share the name, the
  // last one in the menu wins.
  const item = useSelector((state: RootState) =>
    selectFlatMenu(state).items?.findLast(({ name }) => name === state.tenantReducer[field]),
  );
  // Undefined without a match, by which callers know to offer nothing. An item without a price
  // counts as 0.
  return item && { id: item.id, price: item.availability?.[0]?.price ?? 0 };
}

function selectLearnMoreAddress(state: RootState): string | undefined {
  const { header } = selectMarket(state);
  // Each step may be missing from the content; the result is then undefined and the link is not
  // drawn.
  return header?.fields?.subHeaderSection?.find(({ fields }) => fields?.linkText === ADD_LUMEN)
    ?.fields?.externalurl;
}

interface Props {
  item: { id: string; price: number };
  /**
   * Absent as long as nothing is given, which makes a press add the item and not change it.
   */
  line?: BasketLine;
  changes: Changes;
}

/** The donation as a tick box, for one unit. */
export function CartAddLumenComponent({ item, line, changes }: Props) {
  const first = `${translate('donate')} ${convertCurrency(item.price)} ${translate('tickToAddLumen')}`;
  const second = translate('addLumenSubDescription');
  return (
    <TickRow
      isTicked={Boolean(line)}
      label={`${first} ${second}`}
      disabled={changes.isBusy('charity')}
      onPress={() =>
        changes.changeLine('charity', () => (line ? removeLine(line) : addPlainItem(item.id)))
      }
      testID="btn-addLumen"
    >
      <View style={layout.fill}>
        <Txt look="detail">{first}</Txt>
        <Txt look="small" tone="grey">
          {second}
        </Txt>
      </View>
      <CharityPicture />
    </TickRow>
  );
}

/** The donation as tiles, for several units: in the price card, or in a pop-up. */
export function CartAddLumenDonationComponent({
  item,
  line,
  changes,
  isInPopUp,
}: Props & { isInPopUp?: boolean }) {
  const dispatch = useDispatch();
  const { cartData, isUserSuppressedAddLumenModal } = useSelector(selectCart);
  const address = useSelector(selectLearnMoreAddress);
  // Without details from the cart the list is empty, and no amounts are suggested.
  const tiles = (cartData.addLumenDetails ?? []).map(({ name, value }) => ({ label: name, value }));
  const given = line?.quantity ?? 0;
  const stopAsking = () => dispatch(setShowAddLumenModal(true));
  // Drawn here: iPhones would not open the cart's own question beside the pop-up.
  const giftCards = useGiftCardQuestion();

  // `value` is the new total and not a step: with 2 units held, the tile for 5 sets the line to 5.
  // A value of 0 removes the line, and without a line the item is added with that quantity.
  async function changeTo(value: number) {
    const changeLine = (held: BasketLine) =>
      value > 0 ? setQuantity(held, value) : removeLine(held);
    // A failed request leaves the asking as it was, so the offer is not taken as answered.
    if (!(await (line ? changeLine(line) : addPlainItem(item.id, value))).ok) return undefined;
    stopAsking();
    // Taking the donation back succeeds without a message, since the text thanks for a gift.
    return value > 0 ? translate('addLumenDonationSuccessMessage') : undefined;
  }

  // Zero without a line is only a "no": there is nothing to remove, and passing it on would add
  // the item with a quantity of 0. So it ends here, with neither request nor question.
  function give({ value }: Tile) {
    if (value === 0 && !line) return void stopAsking();
    // The change starts inside the callback, so nothing is sent before the question is settled.
    giftCards.ask(() => changes.change('charity', () => changeTo(value)));
  }

  // `held` combines the number of units in the basket with the choice to stop asking, as both bear
  // on which tile counts as chosen. The question stands within this tree, so in a pop-up it opens
  // from the pop-up itself.
  return (
    <View style={!isInPopUp && layout.ruled}>
      <DonationTiles
        title={translate('donateToAddLumen')}
        text={translate('addLumenPrimaryContent', { amount: convertCurrency(item.price) })}
        tiles={tiles}
        textOf={({ value }) =>
          `${value} ${value === 1 ? translate('addLumenChild') : translate('addLumenChildren')}`
        }
        held={{ label: tileHeld(tiles, given, isUserSuppressedAddLumenModal), value: given }}
        entry={{
          title: translate('addLumenChildToDonateTitle'),
          most: MOST_CHARITY_UNITS,
          error: translate('errorExceedingLimitToDonate', { most: MOST_CHARITY_UNITS }),
          // The price follows the units typed in: 3 units at 750 give 2250, which is then
          // formatted as currency.
          priceOf: (value) => convertCurrency(value * item.price),
        }}
        isInPopUp={isInPopUp}
        onGive={give}
      />
      <View style={layout.between}>
        <Txt look="small" tone="grey" style={layout.fill}>
          {translate('addLumenSecondaryContent')}
        </Txt>
        {Boolean(address) && (
          <TextLink
            text={translate('addLumenLearnMore')}
            onPress={() => openAddress(buildRedirectionUrl(address ?? '')).catch(captureException)}
            testID="btn-addLumenLearnMore"
          />
        )}
      </View>
      {giftCards.question}
    </View>
  );
}
