/*
 * Lets the customer choose how a delivery is handed over and leave notes for it. The choices live
 * in the form passed in, so these components keep no state and each change goes back through
 * choose or chooseHandover. Instruction is shared by both exported blocks and writes the same
 * choices.instruction in either place, so text typed in one also appears in the other.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { RadioButtonComponent } from '@/components/choices/RadioButtonComponent';
import { selectDisposition } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import type { Form } from '../screens/useChoices';
import { Block, Entry } from './parts';
import { TickBox } from './TickBox';

function Instruction({ form: { choices, choose } }: { form: Form }) {
  // The default applies only to an undefined setting; a configured 0 is passed on as 0, unlike
  // limits that fall back with ||.
  const { deliveryInstructionMaxLen = 255 } = useTenant().componentOptions.app.checkout;
  return (
    <Entry
      label={translate('deliveryInstructions')}
      showMandatory={false}
      value={choices.instruction}
      onChangeText={(instruction) => choose({ instruction })}
      maxLength={deliveryInstructionMaxLen}
      testID="txt-deliveryInstructionsOptional"
    />
  );
}

interface Props {
  form: Form;
  onToast: (text: string) => void;
}

/** Cash changes hands, so it goes neither with a tip by card nor with food left at the door. */
function PayOnArrival({ form: { choices, choose }, onToast }: Props) {
  function report({ checked }: { checked: boolean }) {
    // The choice is stored first. Unticking leaves the order without payment on arrival, so the
    // toast then asks for a payment method; ticking says nothing.
    choose({ paysOnArrival: checked });
    if (!checked) onToast(translate('selectPaymentMethodToastMsg'));
  }
  // The box is disabled for a contactless handover or a tip with an amount. A tip of 0 or no tip
  // leaves it usable, while a value of 300 blocks it. Disabling does not itself change
  // paysOnArrival.
  return (
    <View style={styles.indented}>
      <TickBox
        label={translate('payOnArrivalCheckboxLabel')}
        description={translate('payOnArrivalCheckboxDesc')}
        selected={choices.paysOnArrival}
        disabled={choices.isContactless || Boolean(choices.tip?.value)}
        onPress={report}
      />
    </View>
  );
}

/** How the rider hands the order over. */
export function DispositionInstructions({ form, onToast }: Props) {
  const { isUberServiceableEnabled } = useTenant();
  // An option counts as selected when its isContactless equals the form's, so two options with the
  // same flag would both look selected. The cash box is drawn inside the loop to stand directly
  // under the option that is not contactless, and only if the form takes cash. Spacing starts with
  // the second option: index 0 gets 0 above it, later ones 20.
  return (
    <Block title={translate('deliveryOptions')} titleTestID="txt-deliveryOptions">
      <View role="radiogroup">
        {form.options.map(({ id, isContactless, labelKey, descriptionKey }, index) => (
          <Fragment key={id}>
            <RadioButtonComponent
              index={index}
              label={translate(labelKey)}
              accessibilityLabel={translate(labelKey)}
              descLabel={descriptionKey && translate(descriptionKey)}
              selected={isContactless === form.choices.isContactless}
              onPress={() => form.chooseHandover(isContactless)}
              itemTop={index === 0 ? 0 : 20}
              itemBottom={0}
              testID={`radio-button-${index}`}
            />
            {form.takesCash && !isContactless && <PayOnArrival form={form} onToast={onToast} />}
          </Fragment>
        ))}
      </View>
      {!isUberServiceableEnabled && <Instruction form={form} />}
    </Block>
  );
}

/** Where couriers deliver, the rider and the store each get a note of their own. */
export function DeliveryNotes({ form }: { form: Form }) {
  const { showDeliveryInstructionsAndNote } = useTenant().componentOptions.app.checkout;
  const isDelivery = useSelector(selectDisposition) === 'delivery';
  // Placed after the hooks, which must run on each render. Both conditions have to hold: a
  // delivery, and the tenant's setting for notes.
  if (!isDelivery || !showDeliveryInstructionsAndNote) return null;
  return (
    <Block title={translate('deliveryInstructionAddress')} titleTestID="txt-deliveryNotes">
      <Instruction form={form} />
      <Entry
        label={translate('deliveryOrderNote')}
        showMandatory={false}
        value={form.choices.deliveryNote}
        onChangeText={(deliveryNote) => form.choose({ deliveryNote })}
        maxLength={0}
        testID="input-deliveryNote"
      />
    </Block>
  );
}

// The tick box keeps its distance from the radio button above: a press on that must not tick the box.
const styles = StyleSheet.create({ indented: { marginLeft: 32, marginTop: 20 } });
