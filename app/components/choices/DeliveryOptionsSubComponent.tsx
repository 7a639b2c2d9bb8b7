/*
 * Keeps a tick in local state, together with the last values seen of the two flags with which the
 * caller can clear it. A press takes the tick from the checkbox's report and then hands the same
 * report on. A change of either flag works the tick out again during render, and `onChange` is not
 * called for that.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { CheckBoxComponent, type CheckBoxReport } from './CheckBoxComponent';

interface Props {
  onChange?: (report: CheckBoxReport) => void;
  checkboxDesc?: string;
  disableCheckbox?: boolean;
  /** Clears the box whenever it becomes true. */
  uncheckCheckbox?: boolean;
}

/** The box under a delivery option with which the customer chooses to pay at the door. */
export function DeliveryOptionsSubComponent({
  onChange,
  checkboxDesc = '',
  disableCheckbox = false,
  uncheckCheckbox = false,
}: Props) {
  const [state, setState] = useState({ disableCheckbox, uncheckCheckbox, isTicked: false });
  const isNew =
    state.disableCheckbox !== disableCheckbox || state.uncheckCheckbox !== uncheckCheckbox;
  // Setting state while rendering makes React render again at once, before the old tick is shown.
  // The new flags are stored with it, so the next comparison is false and the loop ends.
  if (isNew) {
    // A cleared tick stays cleared: when `disableCheckbox` goes to true and back to false, the box
    // comes back empty.
    const isTicked = state.isTicked && !disableCheckbox && !uncheckCheckbox;
    setState({ disableCheckbox, uncheckCheckbox, isTicked });
  }

  return (
    <View style={styles.indented}>
      <CheckBoxComponent
        selected={state.isTicked}
        onPress={(report) => {
          setState((last) => ({ ...last, isTicked: report.checked }));
          onChange?.(report);
        }}
        label={translate('payOnArrivalCheckboxLabel')}
        description={checkboxDesc}
        disabled={disableCheckbox}
        itemBottom={0}
        source={Images.tickBox}
        labelStyle={{ color: disableCheckbox ? colors.DARKER_GRAY : colors.BRAND_BLACK }}
        iconStyle={[styles.box, disableCheckbox && styles.grey]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  indented: { marginTop: 12, marginLeft: scaledWidth(20) },
  box: { borderRadius: 4 },
  grey: { backgroundColor: colors.GREY },
});
