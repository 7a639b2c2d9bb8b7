/*
 * Lets the customer switch utensils on or off as a group and step the quantity of each one. The
 * basket is the source of truth: the switch and the quantities are derived from its lines, and the
 * local state covers just the folding. Switching off stores the quantities on the device before
 * the lines are removed; switching on reads them back, or falls back to the menu. Both directions
 * run as the change 'utensils', which also locks the switch while it is busy.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Switch, View } from 'react-native';

import { hiddenFromReaders, stateForReaders } from '@/components/accessibility';
import { Icon } from '@/components/pictures/Icon';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { asyncStorageKeys } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import { convertCurrency } from '@/features/basket';
import { selectFlatMenu } from '@/features/menu';
import type { AddedLine, BasketLine } from '@/records/basket';
import type { UtensilContent } from '@/records/cmsPages';
import type { FlatItem } from '@/records/menu';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';

import { addItems, removeLines, setQuantity } from '../requests';
import { isCalled, utensilKind, utensilQuantity } from '../rules/lines';
import type { Changes } from '../screens/useChanges';
import { layout, Stepper } from './parts';

/**
 * The plus button stops here: at 9 it still adds one, at 10 it is disabled.
 */
const MOST = 10;
const { UTENSIL_QUANTITIES, UTENSIL_SWITCH } = asyncStorageKeys;

/**
 * The quantities are saved first, because they leave the basket with the lines. The stored switch
 * follows only after a successful removal, so a failed request does not record "off" while the
 * lines are still there.
 */
async function switchOff(lines: BasketLine[]): Promise<void> {
  // Keeps the quantity as shown, taken from `utensilQuantity`, and not the raw `line.quantity`,
  // which can differ from it for utensils.
  const kept = lines.map((line) => ({
    id: line.item.id,
    quantity: utensilQuantity(line),
    UtensilType: line.item.utensilType,
    UtensilPosId: line.item.utensilPosId,
    IsUtensilsAvailable: line.item.isUtensilsAvailable,
  }));
  await saveDataToAsync(UTENSIL_QUANTITIES, kept);
  if ((await removeLines(lines)).ok) await saveDataToAsync(UTENSIL_SWITCH, false);
}

/** Brings back what was there, or else one of each. */
async function switchOn(): Promise<void> {
  // Read from the store at the moment of the press, as this runs outside a component and cannot
  // use hooks.
  const items = selectFlatMenu(currentState()).items ?? [];
  // True for an item with at least one price other than zero. `Number` turns a missing price into
  // NaN and '0' into 0, and both count as not sold.
  const isSold = ({ availability }: FlatItem) => availability?.some(({ price }) => Number(price));
  const sold = items.filter(isSold).map(({ id }) => id);
  // Storage answers with an object under the key asked for, and with nothing stored the list is
  // empty. Items that have a price by now are dropped, so the switch does not add something that
  // costs money.
  const kept = Object.values(
    (await getDataFromAsync<Extract<AddedLine, { id: string }>[]>(UTENSIL_QUANTITIES))[
      UTENSIL_QUANTITIES
    ] ?? [],
  ).filter(({ id }) => !sold.includes(id));
  // Takes free items whose name is recognised as a utensil. The pattern looks for "no" as a whole
  // word in any case: "No napkins" is left out, while a name that merely contains the letters
  // stays.
  const onMenu = items
    .filter(({ id, name = '' }) => utensilKind(name) && !/\bno\b/i.test(name) && !sold.includes(id))
    .map(({ id }) => ({ Id: id, quantity: 1 }));
  // What was kept wins over the menu as soon as one entry is left. A kept quantity of 0 becomes 1:
  // forks at 0 and napkins at 3 come back as 1 and 3.
  const lines =
    kept.length > 0 ? kept.map((one) => ({ ...one, quantity: one.quantity || 1 })) : onMenu;
  // With nothing to add no request is sent, and the stored switch changes only when the basket
  // took the lines.
  if (lines.length > 0 && (await addItems(lines)).ok) await saveDataToAsync(UTENSIL_SWITCH, true);
}

interface Props {
  lines: BasketLine[];
  rows: UtensilContent[];
  /**
   * Locks the switch, so the group cannot be turned off; the steppers below do not look at it.
   */
  isMandatory?: boolean;
  changes: Changes;
}

/** Forks, ketchup and napkins. The switch is on for as long as the basket has their lines. */
export function UtensilsComponent({ lines, rows, isMandatory, changes }: Props) {
  const [isOpen, setOpen] = useState(true);
  const isOn = lines.length > 0;
  // The rows come from the content pages and are matched to basket lines by title. A row without a
  // line shows 0, is dimmed and cannot be stepped up, since there is no line to change.
  const entries = rows.map((row) => {
    const line = lines.find((one) => isCalled(row.title ?? '', one));
    return { ...row, line, quantity: line ? utensilQuantity(line) : 0 };
  });

  // The stepper works on the raw quantity. Minus at a raw 1 sends max(1, 0) = 1 again, which means
  // none; plus from there sends 1 + 1 = 2, which means one. Without the lower bound of 1 the first
  // case would send 0.
  return (
    <View style={layout.card} testID="utensils-component">
      <View style={layout.row}>
        <Switch
          value={isOn}
          onValueChange={() =>
            void changes.change('utensils', () => (isOn ? switchOff(lines) : switchOn()))
          }
          disabled={isMandatory || changes.isBusy('utensils')}
          trackColor={{
            true: isMandatory ? colors.DISABLED_RED : colors.BRAND_RED,
            false: colors.INACTIVE_GRAY,
          }}
          thumbColor={colors.WHITE}
          {...{ activeThumbColor: colors.WHITE }}
          accessibilityLabel={translate('accessories')}
          testID="buttonId"
        />
        <Pressable
          role="button"
          {...stateForReaders({ expanded: isOpen })}
          onPress={() => setOpen(!isOpen)}
          style={[layout.between, layout.fill]}
          testID="collapse-header"
        >
          <View style={layout.fill}>
            <Txt look="name">{translate('accessories').toUpperCase()}</Txt>
            <Txt look="small" tone="grey">
              {entries.map(({ quantity, title }) => `${quantity} ${title}`).join(', ')}
            </Txt>
          </View>
          <Icon source={isOpen ? Images.upArrow : Images.downArrow} size={15} />
        </Pressable>
      </View>
      <Txt look="small" tone="grey">
        {translate('additionalInfo')}
      </Txt>
      {isOpen &&
        entries.map(({ title = '', image, line, quantity }, index) => (
          <View key={title} style={[layout.row, !line && layout.dimmed]}>
            <VynImage
              source={{ uri: cmsPictureUri(image?.fields?.file?.url) }}
              style={styles.picture}
              {...hiddenFromReaders}
            />
            <View style={layout.fill}>
              <Txt look="detail">{title}</Txt>
              <Txt look="small" tone="grey">
                {convertCurrency(line?.unitPrice)}
              </Txt>
            </View>
            <Stepper
              name={title}
              quantity={quantity}
              canAdd={Boolean(line) && quantity < MOST}
              canSubtract={quantity > 0}
              // For utensils the back end takes a 1 that is sent again for "none", and a 2 on "none"
              // for one.
              onStep={(by) => line && void setQuantity(line, Math.max(1, line.quantity + by))}
              testIDs={[
                `btn-utensils-decreaseQuantity-${index}`,
                `btn-utensils-increaseQuantity-${index}`,
              ]}
            />
          </View>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: 32, height: 32 } });
