/*
 * Lists the pop-up sheets of the app behind buttons, so that each can be opened by hand or by a
 * browser test. One state holds the name of the open sheet; a button sets it, and the sheet whose
 * name matches becomes visible. The sheets with texts come from a table, while the bare one is
 * written out separately because it uses ModalComponent directly.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';

import { VynButton } from '../buttons/VynButton';
import { ModalComponent } from '../modals/ModalComponent';
import { ModalViewComponent, type ModalViewProps } from '../modals/ModalViewComponent';
import { Txt } from '../texts/Txt';
import { Example, Section } from './Section';

/**
 * A key serves as button label, React key, test ID suffix and the value that opens the sheet, so
 * it must be unique and must not be "bare". The props are spread last on the sheet, so an entry
 * could also replace the shared close handlers.
 */
const sheets: Record<string, ModalViewProps> = {
  question: { submitText: 'Remove', cancelText: 'Keep' },
  'long labels': {
    submitText: 'Remove everything from my basket',
    cancelText: 'Keep my basket as it is',
  },
  'submit disabled': { submitText: 'Save', disableSaveButton: true },
  acknowledgement: { showSingleButton: true, cancelText: 'OK' },
  'single action': { showCancelButton: false, submitText: 'Choose another store' },
};

export function Sheets() {
  // Undefined means that no sheet is open. One name instead of a flag for each sheet keeps two
  // from being open at once.
  const [open, setOpen] = useState<string>();
  const close = () => setOpen(undefined);

  return (
    <Section id="sheets" title="Sheets">
      <Example name="Opened by a press" style={styles.column}>
        {[...Object.keys(sheets), 'bare'].map((name) => (
          <VynButton
            key={name}
            buttonText={name}
            onPress={() => setOpen(name)}
            customButtonStyles={appStyles.whiteButton}
            testID={`btn-sheet-${name}`}
          />
        ))}
      </Example>
      {Object.entries(sheets).map(([name, props]) => (
        <ModalViewComponent
          key={name}
          isVisibleModal={open === name}
          descriptionView={<Description />}
          cancelConfirmation={close}
          submitConfirmation={close}
          {...props}
        />
      ))}
      <ModalComponent
        isVisible={open === 'bare'}
        onRequestClose={close}
        mainElement={
          <View style={styles.bare}>
            <VynButton
              buttonText="Close"
              onPress={close}
              customButtonStyles={[appStyles.whiteButton, styles.bareButton]}
            />
          </View>
        }
      />
    </Section>
  );
}

/**
 * Declared below Sheets, which works because it is not read before Sheets renders, when the module
 * has finished loading.
 */
const Description = () => (
  <View style={styles.description}>
    <Txt look="heading" isCentred>
      Remove this item?
    </Txt>
    <Txt look="detail" isCentred>
      Your basket holds a coupon that needs it. Without the item the coupon no longer applies.
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  column: { gap: 12 },
  description: { gap: 8 },
  bare: { flex: 1, justifyContent: 'center', backgroundColor: colors.MODAL_BLACK_OPACITY },
  bareButton: { alignSelf: 'center', width: 200 },
});
