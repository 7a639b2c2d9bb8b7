/*
 * Draws a heading over a text input and holds no state. Each change goes up through the callback,
 * and the new text comes back as a prop; the icon on the right clears the field by sending an
 * empty string the same way.
 */
import { StyleSheet, View } from 'react-native';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { Txt } from '@/components/texts/Txt';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  orderName: string;
  onChangeOrderName: (name: string) => void;
  /** Empty while nothing is wrong. */
  errorMsg?: string;
  /**
   * Left out or empty, it gives way to a translated default.
   */
  modalHeaderText?: string;
}

/**
 * Limits only the length of the input. Other rules for a name are the caller's, whose verdict
 * arrives as `errorMsg`.
 */
const LONGEST = 20;

/** The body of the dialog in which an order gets a name. */
export const ModalBodyTextInputComponent = (props: Props) => (
  <View style={styles.body}>
    <Txt look="heading" isCentred>
      {props.modalHeaderText || translate('occasionGiveName')}
    </Txt>
    <TextInputWithRightImageComponent
      value={props.orderName}
      updateValue
      onChangeText={props.onChangeOrderName}
      placeHolderText={translate('orderName')}
      accessibilityLabel={translate('enterYourOrderName')}
      showMandatory={false}
      maxLength={LONGEST}
      errorFlag={Boolean(props.errorMsg)}
      errorMessage={props.errorMsg}
      isEnabled={props.orderName !== ''}
      imageSource={Images.darkCancel}
      isSvgImage
      onPressRightIcon={() => props.onChangeOrderName('')}
    />
  </View>
);

const styles = StyleSheet.create({ body: { alignSelf: 'stretch', gap: 12 } });
