/*
 * Shows one favourite dish as a card and lets the customer put it in the basket. The card looks
 * the dish up on the current menu and settles its price; if the dish can be had, it hands that
 * price to a row with the add button and, once the basket holds the dish, a quantity control. Both
 * controls compare the price shown before a change with what comes after it, through the dialogs
 * of one shared hook. Failures go up to the parent as text through onMessage.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { VynQuantityModifier } from '@/components/choices/VynQuantityModifier';
import { useAttempt } from '@/components/hooks/useAttempt';
import { Txt } from '@/components/texts/Txt';
import { CartLandingProductImage, selectShownLines } from '@/features/basket';
import { ItemHeart } from '@/features/history';
import { selectMenuItem, useLack } from '@/features/menu';
import { moneyText } from '@/features/orders';
import {
  addLines,
  openOptions,
  quickAdd,
  reasonOfFailure,
  selectIsStoreClosed,
  shownBeforeAdding,
  updateModifierQuantity,
  useAddDialogs,
  VegMark,
} from '@/features/product';
import type { FavouriteItem } from '@/records/profile';
import { popUpNavigation } from '@/routes/names';
import { selectIsLocalized } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';
import { getLineItemId } from '@/utils/ordering/basketLines';
import { getServings } from '@/utils/ordering/itemProperties';
import { getLatestPrice } from '@/utils/ordering/prices';

import { analyticsForSelectedItem } from '../analytics';
import { priceBeforeTax } from '../rules';

interface Props {
  favourite: FavouriteItem;
  onMessage: (message: string) => void;
  /** Called when "minus" was pressed for a dish of which the basket holds several lines. */
  onSeveralLines: () => void;
}

/**
 * Goes to both quickAdd and openOptions, so that either way of adding names the same screen.
 */
const screenName = popUpNavigation.ModelFavouriteMenu;

/**
 * Mounted only for a dish that is on the menu and not lacking. The price is the one the card
 * shows; it is the basis for noticing a change after adding. The dialogs from useAddDialogs must
 * stay in the rendered output, since mayChangeBasket and acceptsPrice are answered through them.
 */
function AddRow({ favourite, price, onMessage, onSeveralLines }: Props & { price?: number }) {
  const { id, name, isCustomized: customizable } = favourite;
  const { run, isRunning } = useAttempt();
  const { mayChangeBasket, acceptsPrice, dialogs } = useAddDialogs();
  const isClosed = useSelector(selectIsStoreClosed);
  const isLocalized = useSelector(selectIsLocalized);
  // Counts from the shown lines of the basket. At 0 the quantity control is not rendered, and the
  // add button is the only way in.
  const { lineItemQuantity } = getLineItemId(useSelector(selectShownLines), id);

  // Runs as one attempt, and the button is disabled while it lasts.
  const add = () =>
    run(async (isWanted) => {
      // A dish with options, or an app without a chosen store, cannot simply be added as a plain
      // line. quickAdd takes over the whole course then, and only its failure is left to report
      // here.
      if (customizable || !isLocalized) {
        const outcome = await quickAdd({ id, customizable }, { isWanted, screenName });
        if (outcome === 'failed') onMessage(await reasonOfFailure(id));
        return;
      }
      // Asked before anything is sent; a "no" leaves the basket untouched and shows no message.
      if (!(await mayChangeBasket())) return;
      // Must be taken before addLines, because acceptsPrice needs the state from before the change
      // to compare with.
      const shown = shownBeforeAdding(id, price);
      const added = await addLines([{ Id: id, categoryId: '', quantity: 1, modGrps: [] }]);
      if (!added.ok) return onMessage(await reasonOfFailure(id));
      // The event is logged only once the price is accepted. It reads the basket of the reply,
      // which holds the new line.
      if (await acceptsPrice(shown)) analyticsForSelectedItem(added.basket, id);
    });

  // Plus and minus share this path, and the outcome decides what follows. "changed" leads to the
  // price check, "failed" to a message, "severalLines" to the parent, because minus cannot tell
  // which line is meant, and "needsOptions" to the options page. Only that last step runs as an
  // attempt and so disables the add button.
  async function step(increment: boolean) {
    const shown = shownBeforeAdding(id, price);
    const outcome = await updateModifierQuantity({ id, customizable, increment }, mayChangeBasket);
    if (outcome === 'changed') await acceptsPrice(shown);
    if (outcome === 'failed') onMessage(await reasonOfFailure(id));
    if (outcome === 'severalLines') onSeveralLines();
    if (outcome === 'needsOptions')
      await run((isWanted) => openOptions(id, { isWanted, screenName }));
  }

  // A closed store changes the text as well as disabling the button, and the same text begins the
  // label for screen readers.
  const text = translate(isClosed ? 'storeClosedButtonText' : 'addToCart');
  return (
    <View style={styles.row}>
      {lineItemQuantity > 0 && (
        <VynQuantityModifier
          quantity={lineItemQuantity}
          productName={name}
          isFromPLP
          onAdd={() => void step(true)}
          onRemove={() => void step(false)}
        />
      )}
      <ActionButton
        text={text}
        label={`${text} ${name}`}
        onPress={() => void add()}
        disabled={isClosed || isRunning}
        isMain
        style={styles.button}
        testID="btn-favAddToCart"
      />
      {dialogs}
    </View>
  );
}

/** A favourite dish as it is on today's menu or, if it is not there, as it was saved. */
export function FavouriteItemCard(props: Props) {
  const { favourite, onMessage } = props;
  const prefersContent = useTenantValue(
    'componentOptions.app.favouriteMenu.getImageFromContent',
    false,
  );
  const isBeforeTax = useTenantValue('displayPriceWithoutTax', false);
  const onMenu = useSelector((state: RootState) => selectMenuItem(state, favourite.id));
  // A dish that is on the menu but lacking is treated like one that is not there: saved name and
  // description, no price, and a note in place of the add row.
  const item = useLack(onMenu) ? undefined : onMenu;
  // The price before tax is used only if the tenant shows such prices and the result is neither
  // missing nor 0; otherwise the latest price of the availability counts. Without an item the
  // price stays undefined, and nothing below shows it.
  const price =
    item &&
    ((isBeforeTax && priceBeforeTax(item.additionalProperties)) ||
      getLatestPrice(item.availability));
  // The name falls back to the saved one if the menu has none. The description does not: as soon
  // as the dish is on the menu, only the menu's own long description is used, even if it is empty.
  return (
    <View style={styles.card} testID="card-favouriteItem">
      <View style={styles.top}>
        <CartLandingProductImage
          item={favourite}
          prefersContent={prefersContent}
          style={styles.picture}
        />
        <View style={styles.texts}>
          <Txt look="strong" numberOfLines={2}>
            {item?.name ?? favourite.name}
          </Txt>
          <Txt look="note" tone="grey" numberOfLines={3}>
            {(item ? item.longDescription : favourite.description)?.[0]?.value}
          </Txt>
          {item && (
            <View style={styles.facts}>
              <Txt look="strong">{moneyText(price)}</Txt>
              <VegMark additionalProperties={item.additionalProperties} />
              <Txt look="note" tone="grey">
                {getServings(favourite.additionalProperties).replace(' •', translate('serves'))}
              </Txt>
            </View>
          )}
        </View>
        <ItemHeart item={{ id: favourite.id, name: favourite.name }} onDone={onMessage} />
      </View>
      {item ? (
        <AddRow {...props} price={price} />
      ) : (
        <Txt
          look="strong"
          tone="grey"
          isCentred
          style={styles.unavailable}
          testID="txt-favUnavailable"
        >
          {translate('itemCurrentlyUnavailable')}
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 12, backgroundColor: colors.WARM_GRAY },
  top: { flexDirection: 'row', gap: 12 },
  picture: { width: 80, height: 60 },
  texts: { flex: 1, gap: 2 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { flex: 1, width: 'auto' },
  unavailable: { padding: 10, borderRadius: 22, backgroundColor: colors.MEDIUM_GRAY },
});
