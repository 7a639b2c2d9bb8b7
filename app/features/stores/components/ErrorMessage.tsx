import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { LiveText } from '@/components/messages/LiveText';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

import type { ErrorDescriptor } from '../errorMessages';

interface Props {
  /** From `errorOf`; nothing is drawn without one. */
  error: ErrorDescriptor | undefined;
  /** Called by the error's first and second button. Without its handler a button is not drawn. */
  submit?: () => void;
  cancel?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** An error that keeps the customer from a store or a time, with buttons for what can be done. */
export function ErrorMessage({ error, submit, cancel, containerStyle }: Props) {
  const { showIcon, headerStyle } =
    useTenant().componentOptions.app.storeSearch.addressErrorMessage ?? {};
  if (!error) return null;

  const { header, message, confirmButton, cancelButton, acceptTenantStyle, toggleButtons } = error;
  /** An address was found, and nothing is wrong: the customer only says whether it is theirs. */
  const isQuestion = error.buttonAction === 'useAddress';

  const first = confirmButton && submit && (
    <ActionButton text={confirmButton} onPress={submit} isMain={toggleButtons} testID="btn-retry" />
  );
  const second = cancelButton && cancel && (
    <ActionButton
      text={cancelButton}
      onPress={cancel}
      isMain={isQuestion}
      testID="btn-useThisAddress"
    />
  );
  return (
    <View style={[styles.container, containerStyle]}>
      {!isQuestion && (showIcon || !acceptTenantStyle) && (
        <View style={styles.icon}>
          <VynImage
            source={Images.error}
            isSvgImage
            svgWidth={20}
            svgHeight={20}
            {...hiddenFromReaders}
          />
        </View>
      )}
      <LiveText
        look="firm"
        tone={isQuestion ? 'black' : acceptTenantStyle ? 'grey' : 'red'}
        isCentred
        style={isQuestion ? styles.question : acceptTenantStyle && headerStyle}
        testID="txt-storeSearchErrorHeader"
      >
        {header}
      </LiveText>
      {!!message && (
        <Txt look="firm" tone="grey" isCentred isPersonal testID="txt-storeSearchErrorMessage">
          {message}
        </Txt>
      )}
      {!!(first || second) && (
        // One below the other: no language's labels fit side by side on a small phone.
        <View style={[styles.buttons, acceptTenantStyle && styles.reversed]}>
          {first}
          {second}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.WHITISH_GRAY,
    backgroundColor: colors.WHITE,
  },
  icon: { alignItems: 'center' },
  question: { fontSize: 18, lineHeight: 26 },
  buttons: { gap: 8, marginTop: 8 },
  reversed: { flexDirection: 'column-reverse' },
});
