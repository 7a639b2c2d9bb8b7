/*
 * Shows the basket lines of one dish in a sheet, either with a stepper on each line or as rows
 * that lead to editing the line's choices. Stepper changes stay in local state, keyed by line id,
 * until the update button sends those that differ from the basket. The rows, the total and the
 * submission all read counts through countOf, which keeps them in agreement.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynQuantityModifier } from '@/components/choices/VynQuantityModifier';
import { useAttempt } from '@/components/hooks/useAttempt';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { convertCurrency, priceOfLine } from '@/features/basket';
import {
  filterItemsBasedOnId,
  logItemAdded,
  navigateToMiniCustomizationPageEditFlow,
  openOptions,
  type Origin,
  PromptHeading,
  reasonOfFailure,
  updateLineQuantities,
  useAddDialogs,
} from '@/features/product';
import type { BasketLine } from '@/records/basket';
import { selectBasket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

import type { LinesSheet } from '../hooks/useMenuCards';

const nameOf = ({ item }: BasketLine) => displayNameOf(item);

/**
 * Names the first modifier of each group and skips groups without one. The number is the line's
 * quantity in the basket, not the count being edited: a line of 2 with cheese and bacon reads "2x
 * cheese, 2x bacon".
 */
const choicesOf = ({ item, quantity }: BasketLine): string =>
  (item.modGrps ?? [])
    .flatMap(({ modifiers: [first] }) => (first ? [displayNameOf(first)] : []))
    .map((name) => `${quantity}x ${name}`)
    .join(', ');

const LineTexts = ({ line }: { line: BasketLine }) => (
  <View style={styles.texts}>
    <Txt look="strong" style={styles.name}>
      {nameOf(line)}
    </Txt>
    <Txt look="detail" tone="grey" style={styles.choices} numberOfLines={2}>
      {choicesOf(line)}
    </Txt>
  </View>
);

interface Props extends LinesSheet {
  /**
   * Called at the moment of a tap; the Origin it returns is handed on to the page that opens.
   */
  press: (itemId: string) => Origin;
  tell: (message: string) => void;
  onClose: () => void;
}

/** The basket's lines of one dish with choices. Counts change there only with "Update cart". */
export function EditModelComponent({ itemId, mode, press, tell, onClose }: Props) {
  const tenant = useTenant();
  const lines = filterItemsBasedOnId(useSelector(selectBasket)?.foodLines, itemId);
  // Holds only the lines whose stepper was touched; the others keep following the basket.
  const [counts, setCounts] = useState<Record<string, number>>({});
  const { run, isRunning } = useAttempt();
  const { mayChangeBasket, dialogs } = useAddDialogs();
  // A count of 0 is a real choice here, and ?? lets it stand where || would bring back the old
  // quantity.
  const countOf = (line: BasketLine) => counts[line.id] ?? line.quantity;
  const total = convertCurrency(
    lines.reduce((sum, line) => {
      // The line's price covers its whole quantity, so it is divided first: a line of 2 at 10 is 5
      // each, and a count of 3 adds 15 to the total.
      const each = priceOfLine(line, tenant.displayPriceWithoutTax) / line.quantity;
      return sum + each * countOf(line);
    }, 0),
  );
  // Lets the stepper go down to 0. Without this option no minimum is passed, and the stepper
  // applies its own.
  const mayRemove = tenant.componentOptions?.app?.plp?.removeSingleItemInCartFromPLP;

  const submitConfirmation = () =>
    run(async () => {
      // A line stepped up and back down again equals the basket and is left out.
      const changed = lines.filter((line) => countOf(line) !== line.quantity);
      // The question is asked only when something would change. A refusal returns before onClose,
      // so the sheet stays open with its counts.
      if (changed.length > 0 && !(await mayChangeBasket())) return;
      const wanted = Object.fromEntries(changed.map((line) => [line.id, countOf(line)]));
      const isUpdated = await updateLineQuantities(wanted);
      // Logged only after a successful update that really changed a line.
      if (isUpdated && changed.length > 0) logItemAdded(itemId);
      // The sheet closes on success and failure alike; the reason of a failure is awaited
      // afterwards and goes out through tell, which belongs to the caller.
      onClose();
      if (!isUpdated) tell(await reasonOfFailure(itemId));
    });

  function rowOf(line: BasketLine) {
    // Copies the other counts, so stepping one line does not reset the rest.
    const setCount = (count: number) => setCounts({ ...counts, [line.id]: count });
    return mode === 'quant' ? (
      <View key={line.id} style={styles.line} testID="row-editLine">
        <LineTexts line={line} />
        <VynQuantityModifier
          isFromPLP
          quantity={countOf(line)}
          productName={nameOf(line)}
          minQuantity={mayRemove ? 0 : undefined}
          onAdd={setCount}
          onRemove={setCount}
        />
      </View>
    ) : (
      <Pressable
        key={line.id}
        onPress={() => {
          // The sheet is closed before the next page is opened, as it is for adding a new product
          // below.
          onClose();
          void navigateToMiniCustomizationPageEditFlow(line, press(itemId));
        }}
        role="button"
        style={({ pressed }) => [styles.line, pressed && styles.pressed]}
        testID="row-editLine"
      >
        <LineTexts line={line} />
        <View style={styles.onward} {...hiddenFromReaders}>
          <VynImage source={Images.arrow} svgWidth={16} svgHeight={16} />
        </View>
      </Pressable>
    );
  }

  // The dialogs come from the same hook as mayChangeBasket and have to be rendered in both modes'
  // shared body. The update button is disabled while a submission runs, which prevents a second
  // one.
  return (
    <ModalViewComponent
      isVisibleModal
      cancelConfirmation={onClose}
      showSingleButton
      showCancelButton={false}
      buttonContainerStyle={styles.noButtons}
      descriptionView={
        <View style={styles.body}>
          <PromptHeading>
            {mode === 'quant' ? translate('selectQuantity') : translate('editSelections')}
          </PromptHeading>
          <ScrollView style={styles.lines}>{lines.map(rowOf)}</ScrollView>
          <ActionButton
            text={translate('addNewProduct')}
            onPress={() => {
              onClose();
              void openOptions(itemId, press(itemId));
            }}
            testID="btn-addNewProduct"
          />
          {mode === 'quant' && (
            <ActionButton
              text={`${translate('updateCart')} ${total}`}
              onPress={submitConfirmation}
              disabled={isRunning}
              isMain
              testID="btn-updateCart"
            />
          )}
          {dialogs}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', gap: 12 },
  noButtons: { marginTop: 0 },
  lines: { maxHeight: 220 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    // Room for the stepper's touch area, which is wider than the stepper and would make the box scroll.
    paddingRight: 10,
    borderTopWidth: 1,
    borderTopColor: colors.LIGHT_GRAY,
  },
  pressed: { opacity: 0.6 },
  onward: { transform: [{ rotate: '180deg' }] },
  texts: { flex: 1 },
  name: { fontSize: 15, lineHeight: 22 },
  choices: { fontSize: 13, lineHeight: 20 },
});
