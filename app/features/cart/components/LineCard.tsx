/*
 * Draws one dish of the cart with its price, choices, links, stepper and warnings. Three selectors
 * say what is wrong or special about the line: what it lacks, how an event's stock stands and
 * whether it is from the secret menu. controlsOf combines the line, cart, tenant and stock into
 * what the user may do. Presses go out through the handlers in `changes`, most of them by way of
 * the gift card question, and the list above holds which row is open. The plain row for a paper
 * bag sits here too and has no controls.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { stateForReaders } from '@/components/accessibility';
import { isSameValue, memoByValue } from '@/components/hooks/sparingRows';
import { Icon } from '@/components/pictures/Icon';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import {
  CartLandingProductImage,
  convertCurrency,
  modifierRows,
  ModifierRows,
  priceOfLine,
  selectCart,
} from '@/features/basket';
import { selectFlatMenu } from '@/features/menu';
import type { BasketLine } from '@/records/basket';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { withBreaks } from '@/utils/language/texts';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { selectEventStock, selectLack } from '../availability';
import { goToPDP, navigateToMiniCustomizationPage } from '../lineChanges';
import { controlsOf, nameOfLine } from '../rules/lines';
import type { Changes } from '../screens/useChanges';
import { EventWarning } from './EventWarning';
import { Alert, layout, Stepper } from './parts';

/**
 * The options are tried in order, and the first that is on decides. With all of them off, "pickup"
 * gives the base text followed by the pickup words, while a service without an entry in `places`
 * ends in the words for this store. itemNotAvailableAtStoreMsg forces that last ending for every
 * service.
 */
function showMessageNotInDisposition(service: string): string {
  const base = translate('dispositionItemNotAvailable');
  if (tenantOption('componentOptions.coupons.noAvailableCouponsLongText', false)) {
    return translate('itemCurrentlyUnavailable');
  }
  if (tenantOption('componentOptions.cartPage.showErrorMessageForUnavailableItems', false))
    return base;
  const isAboutStore = tenantOption('componentOptions.app.cart.itemNotAvailableAtStoreMsg', false);
  const places: Record<string, string> = {
    pickup: translate('cartForPickup'),
    delivery: translate('cartForDelivery'),
  };
  return `${base} ${(!isAboutStore && places[service]) || translate('cartAtThisStore')}`;
}

/**
 * Goes from the dish to its category and compares that category's url with the tenant's secret
 * menu name. The Boolean test matters: for a dish missing from the menu the url is undefined, and
 * it would otherwise equal a name that is not set.
 */
function selectIsSecret(state: RootState, { item }: BasketLine): boolean {
  const { itemMapById, categoryMapById } = selectFlatMenu(state);
  const url = categoryMapById?.[itemMapById?.[item.id]?.categoryId ?? '']?.url;
  return Boolean(url) && url === state.tenantReducer.mobilesecretmenuname;
}

const Badge = ({ text, color, testID }: { text: string; color: string; testID?: string }) => (
  <Txt look="small" tone="white" style={[styles.badge, { backgroundColor: color }]} testID={testID}>
    {text}
  </Txt>
);

interface Props {
  line: BasketLine;
  isOpen: boolean;
  /** With the line's id, or with none to fold it. */
  onOpen: (lineId: string) => void;
  /**
   * Narrowed to the four handlers that the list keeps steady for its memoised rows; a handler
   * added here needs the same treatment there.
   */
  changes: Pick<Changes, 'change' | 'step' | 'removeLine' | 'askAboutGiftCards'>;
}

function LineCard({ line, isOpen, onOpen, changes }: Props) {
  const tenant = useTenant();
  const service = useSelector((state: RootState) => selectCart(state).cartData.service);
  // Compared by value, so a new object with the same content does not redraw the row.
  const unavailableModifiersData = useSelector(
    (state: RootState) => selectCart(state).unavailableModifiersData,
    isSameValue,
  );
  // Falsy when nothing is missing. The value "dish" means that the dish itself cannot be had;
  // other values leave the edit link in place, so that the choices can be changed.
  const lack = useSelector((state: RootState) => selectLack(state, line));
  // May be absent; its `nextAvailable` and `stock` feed the warning and the controls.
  const event = useSelector((state: RootState) => selectEventStock(state, line));
  const isSecret = useSelector((state: RootState) => selectIsSecret(state, line));
  // The selector closes over the line and the event stock, so it depends on both as well as on the
  // cart. isSameValue keeps a result that is rebuilt with equal content from causing a render.
  const controls = useSelector(
    (state: RootState) => controlsOf(line, selectCart(state).cartData, tenant, event?.stock),
    isSameValue,
  );
  const { item, quantity } = line;
  const name = nameOfLine(line);
  // A line at quantity 0 is still listed but on its way out: the row is dimmed, marked busy and
  // takes no touches, which prevents a second press on its controls.
  const isLeaving = quantity === 0;
  // Without choices there is nothing to unfold, so the name is no longer a button and shows no
  // arrow.
  const hasChoices = modifierRows(item.modGrps).length > 0;
  const isCustom = item.custom && tenant.componentOptions.app.cart.shouldShowCustomTextMeridiFlag;
  const isWarned = Boolean(event?.nextAvailable) || controls.isOverStock;
  const { unAvailableModifiers, errMessage } = unavailableModifiersData ?? {};
  // The ids come from data for the whole cart, so they are used just for a line that lacks
  // something. The array check covers data that is missing or has another shape.
  const unavailableIds = lack && Array.isArray(unAvailableModifiers) ? unAvailableModifiers : [];
  const editText =
    controls.edit === 'page' && !item.custom ? translate('customise') : translate('edit');

  // An edit on the product page is plain navigation. The other kind runs as a change named after
  // the line, and its `isWanted` argument is handed on to the customisation step.
  const edit = () =>
    controls.edit === 'page'
      ? goToPDP(line, controls.isPromo)
      : changes.change(`edit ${line.id}`, (isWanted) =>
          navigateToMiniCustomizationPage(line, isWanted),
        );
  // A dish that cannot be had is removed straight away. For other lines the removal is a callback
  // of the gift card question, so it has to stay inside that function and not run beside it.
  const remove = () =>
    lack === 'dish'
      ? changes.removeLine(line)
      : changes.askAboutGiftCards(() => changes.removeLine(line));

  // A lacking line can be removed even where the controls forbid it, but it loses its stepper, as
  // does a dish with a later time to offer. In the notes the cart's own error message is preferred
  // when unavailable choices are known, with the general text as fallback. The stock message is
  // held back on a lacking line, so that the row does not give two reasons at once.
  return (
    <View
      style={[
        layout.card,
        styles.card,
        lack && styles.lacking,
        isWarned && styles.warned,
        isLeaving && layout.dimmed,
      ]}
      pointerEvents={isLeaving ? 'none' : 'auto'}
      aria-busy={isLeaving}
      testID="cart-line"
    >
      <View style={styles.top}>
        <CartLandingProductImage item={item} style={[styles.picture, lack && layout.dimmed]} />
        <View style={styles.texts}>
          <Pressable
            onPress={() => onOpen(isOpen ? '' : line.id)}
            disabled={!hasChoices}
            {...(hasChoices && { role: 'button', ...stateForReaders({ expanded: isOpen }) })}
            style={layout.between}
            hitSlop={12}
            testID="btn-cartItemAccordian"
          >
            <Txt look="name" style={layout.shrinks} aria-label={name} testID="txt-cartProductName">
              {withBreaks(name)}
            </Txt>
            {hasChoices && <Icon source={isOpen ? Images.upArrow : Images.downArrow} size={15} />}
          </Pressable>
          {(controls.isNamedDeal || isSecret || isCustom) && (
            <View style={styles.badges}>
              {controls.isNamedDeal && <Badge text={translate('promo')} color={colors.RED} />}
              {isSecret && (
                <Badge
                  text={translate('secretMenu')}
                  color={colors.BLACK}
                  testID="txt-cartSecretMenu"
                />
              )}
              {isCustom && <Badge text={translate('custom')} color={colors.DARK_GRAY} />}
            </View>
          )}
          {isOpen && <ModifierRows modGrps={item.modGrps} unavailableIds={unavailableIds} />}
          <Txt look="name" style={lack && styles.struck} testID="txt-cartItemPrice">
            {convertCurrency(priceOfLine(line, tenant.displayPriceWithoutTax))}
          </Txt>
        </View>
      </View>
      <View style={[layout.between, styles.wraps]}>
        <View style={[layout.row, styles.links]}>
          {lack !== 'dish' && controls.edit && (
            <TextLink
              text={editText}
              label={`${editText} ${name}`}
              onPress={edit}
              testID="btn-cartEdit"
            />
          )}
          {(lack || controls.canRemove) && (
            <TextLink
              text={translate('cartRemove')}
              label={`${translate('cartRemove')} ${name}`}
              onPress={remove}
              testID="btn-cartRemove"
            />
          )}
        </View>
        {!lack && !event?.nextAvailable && controls.hasStepper && (
          <Stepper
            name={name}
            quantity={quantity}
            canAdd={controls.canAdd}
            canSubtract={controls.canSubtract}
            onStep={(by) => changes.askAboutGiftCards(() => changes.step(line, by))}
          />
        )}
      </View>
      {(lack || event) && (
        <View style={styles.notes}>
          {lack && (
            <Alert
              message={
                (unavailableIds.length > 0 && errMessage) ||
                showMessageNotInDisposition(service ?? '')
              }
            />
          )}
          {event && (
            <EventWarning
              nextAvailable={event.nextAvailable}
              isOverStock={!lack && controls.isOverStock}
            />
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The list draws this memoised form, so a row whose props are equal by value is skipped when the
 * page renders; its own selectors can still redraw it.
 */
export const CartLandingProductCardItemComponent = memoByValue(LineCard);

/** The bag of a store that sells paper ones: it is ticked in the price card, not changed here. */
export const PaperBagRow = ({ line }: { line: BasketLine }) => (
  <View style={[layout.card, layout.row]}>
    <CartLandingProductImage item={line.item} style={styles.smallPicture} />
    <Txt look="detail" tone="grey" style={layout.fill}>
      {nameOfLine(line)}
    </Txt>
    <Txt look="detail" tone="grey">
      {convertCurrency(line.unitPrice)}
    </Txt>
  </View>
);

/**
 * Later entries in a style array win, so a row that is both lacking and warned gets the warned
 * border, and `card` overrides the gap and bottom padding of the shared card.
 */
const styles = StyleSheet.create({
  card: { gap: 0, paddingBottom: 2, borderWidth: 1, borderColor: colors.WARM_GRAY },
  lacking: { borderColor: colors.RED_ORANGE },
  warned: { borderColor: colors.CLOSINGSOON_ORNAGE },
  wraps: { flexWrap: 'wrap' },
  top: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  picture: { width: 88, height: 66 },
  smallPicture: { width: 44, height: 33 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 120, gap: 4 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  badge: { paddingHorizontal: 8, borderRadius: 9, overflow: 'hidden' },
  struck: { color: colors.DIM_GRAY, textDecorationLine: 'line-through' },
  links: { gap: 20, flexShrink: 1 },
  notes: { gap: 8, marginBottom: 10 },
});
