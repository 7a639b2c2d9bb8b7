/*
 * Draws six one-character boxes and a button, and sends the joined code to sign a kiosk in. The
 * boxes' contents and focus live in useCodeBoxes, while the request, its result and the return to
 * the previous screen live in useKioskLogin. This component connects the two: a full set of boxes
 * enables sending, and the outcome feeds the toast.
 */
import {
  KeyboardAvoidingView,
  Platform,
  ScrollView,
  StatusBar,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VynButton } from '@/components/buttons/VynButton';
import { VynHeaderBackButton } from '@/components/header';
import { Field } from '@/components/inputs/Field';
import type { ScreenProps } from '@/routes/screen';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { deviceWidth, fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { KioskTitle } from './KioskTitle';
import { KioskToast } from './KioskToast';
import { useCodeBoxes } from './useCodeBoxes';
import { useKioskLogin } from './useKioskLogin';

/** Texts that take the place of the usual ones. */
type Params =
  | {
      translations?: Partial<
        Record<'signIntoKiosk' | 'enterTheCodeDisplayed' | 'connectToKiosk', string>
      >;
    }
  | undefined;

/** Signs a kiosk in with the code on its screen. */
export function EnterCodeScreen({ route }: ScreenProps<Params>) {
  // Route params may be missing altogether, hence the empty object. The texts are later chosen
  // with ||, so an empty string also falls back to the usual text.
  const { signIntoKiosk, enterTheCodeDisplayed, connectToKiosk } = route.params?.translations ?? {};
  const insets = useSafeAreaInsets();
  const code = useCodeBoxes();
  const { outcome, isRunning, signIn } = useKioskLogin();
  // The outcome stays set while its message shows, so the same code can't be sent again in the
  // moments before the screen goes back.
  const isReady = code.isComplete && !outcome && !isRunning;
  // The check is repeated here because the keyboard's submit key on the last box also ends up
  // here, and the button's disabled state doesn't stop that key.
  const handleSubmit = () => {
    if (isReady) void signIn(code.code);
  };

  // Selecting the text on focus lets a new character replace the old one despite the limit of one.
  // The submit behaviour keeps the focus in place, so the keyboard stays up while the next box
  // takes over.
  const renderCodeBoxes = () => (
    <View style={styles.boxes}>
      {code.boxes.map((text, index) => (
        <Field
          // Boxes never change places, so the index is a safe key.
          key={index}
          ref={(field) => code.keepField(index, field)}
          value={text}
          onChangeText={(typed) => code.handleChangeText(index, typed)}
          onKeyPress={(event) => {
            // Without this, a browser would also delete in the box that now has the focus.
            if (code.handleKeyPress(index, event.nativeEvent.key)) event.preventDefault();
          }}
          onSubmitEditing={() => (code.isLast(index) ? handleSubmit() : code.focus(index + 1))}
          submitBehavior="submit"
          returnKeyType={code.isLast(index) ? 'done' : 'next'}
          maxLength={1}
          selectTextOnFocus
          autoCapitalize="characters"
          autoComplete="off"
          accessibilityLabel={text || translate('otpCell', { number: index + 1, count: 6 })}
          style={[styles.box, fontFamily(), Boolean(text) && styles.filled]}
          testID="code-input"
        />
      ))}
    </View>
  );

  return (
    <KeyboardAvoidingView
      style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}
      behavior={Platform.OS === 'ios' ? 'padding' : undefined}
    >
      <StatusBar barStyle="dark-content" backgroundColor={colors.WHITE} />
      <VynHeaderBackButton />
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <KioskTitle
          title={(signIntoKiosk || translate('signintokiosk', 'SIGN INTO KIOSK')).toUpperCase()}
          subtitle={
            enterTheCodeDisplayed ||
            translate(
              'enterthecodedisplayedonthekioskscreentoconnect',
              'Enter The Session Code Displayed On The Kiosk',
            )
          }
        />
        {renderCodeBoxes()}
        <VynButton
          buttonText={connectToKiosk || translate('connecttokiosk', 'Connect to Kiosk')}
          onPress={handleSubmit}
          disabled={!isReady}
          customButtonStyles={[appStyles.redButton, !code.isComplete && styles.dimmed]}
          textStyle={[appStyles.h6, fontFamily(), appStyles.white_font]}
          testID="connect-button"
        />
      </ScrollView>
      <KioskToast outcome={outcome} />
    </KeyboardAvoidingView>
  );
}

/**
 * Padding takes 32 and the five gaps 40, so subtracting 112 leaves 40 to spare. On a screen 390
 * wide a box is 278 / 6, about 46, and the row takes 318 of the 358 available.
 */
const boxWidth = (deviceWidth - 112) / 6;

/**
 * The font size follows the box up to 28, which it reaches at a box width of 56. The dimmed style
 * goes with missing characters only, so the button keeps its full colour while a code is being
 * sent.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { padding: 16, gap: 32 },
  boxes: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  box: {
    width: boxWidth,
    height: boxWidth * 1.15,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: colors.DARKER_GRAY,
    fontSize: Math.min(28, boxWidth / 2),
    textAlign: 'center',
  },
  filled: { borderColor: colors.BRAND_BLACK, backgroundColor: colors.WARM_GRAY },
  dimmed: { opacity: 0.5 },
});
