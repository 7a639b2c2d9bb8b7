/*
 * Asks for the camera, reads a QR code and signs the kiosk in with the session it names. The
 * permission decides which of three views is drawn: waiting, refused or scanning. A text that is
 * read passes through take, which blocks further reads, tells the caller and sends the session id
 * through useKioskLogin. A refusal opens the camera again, while a success keeps it closed until
 * the hook leaves the screen.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StatusBar, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VynHeaderBackButton } from '@/components/header';
import { VynImage } from '@/components/pictures/VynImage';
import { CodeReader, requestCameraPermission } from '@/platform/camera';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { KioskTitle } from './KioskTitle';
import { KioskToast } from './KioskToast';
import { sessionIdOf } from './sessionId';
import { useKioskLogin } from './useKioskLogin';

type TextName =
  | 'signIntoKiosk'
  | 'scanTheQrCode'
  | 'requestingCameraAccess'
  | 'cameraPermission'
  | 'enableCameraAccess'
  | 'qRCodeScanned'
  | 'positionQRCodeFrame'
  | 'cameraAccessScanQRCodes';

type Params =
  | {
      /** Given the text of the code that was taken. */
      onScanSuccess?: (text: string) => void;
      /** Texts that take the place of the usual ones. */
      translations?: Partial<Record<TextName, string>>;
    }
  | undefined;

/**
 * Runs on each render and fills the gaps in the caller's texts. The default covers a missing
 * record, and || also replaces empty strings.
 */
const textsOf = (own: Partial<Record<TextName, string>> = {}): Record<TextName, string> => ({
  signIntoKiosk: own.signIntoKiosk || translate('signintokiosk', 'SIGN INTO KIOSK'),
  scanTheQrCode:
    own.scanTheQrCode ||
    translate('scantheqrcodetoconnecttokiosk', 'Scan the QR Code To Connect to Kiosk'),
  requestingCameraAccess:
    own.requestingCameraAccess ||
    translate('requestingCameraAccess', 'Requesting camera access...'),
  cameraPermission:
    own.cameraPermission ||
    translate('cameraPermission', 'Camera permission is required to scan QR codes.'),
  enableCameraAccess:
    own.enableCameraAccess ||
    translate('enableCameraAccess', 'Please enable camera access in your device settings.'),
  qRCodeScanned: own.qRCodeScanned || translate('qRCodeScanned', 'QR Code Scanned!'),
  positionQRCodeFrame:
    own.positionQRCodeFrame ||
    translate('positionQRCodeFrame', 'Position the QR code within the frame'),
  cameraAccessScanQRCodes:
    own.cameraAccessScanQRCodes ||
    translate('cameraAccessScanQRCodes', 'Vyn needs camera access to scan QR codes on the Kiosk.'),
});

/** Signs a kiosk in with the QR code on its screen. */
export function QRScannerScreen({ route }: ScreenProps<Params>) {
  const { onScanSuccess, translations } = route.params ?? {};
  const texts = textsOf(translations);
  const insets = useSafeAreaInsets();
  // Undefined means that the question is still open, which is why the views below compare with
  // undefined and false and don't just test for a falsy value.
  const [isGranted, setGranted] = useState<boolean>();
  // Decides what is drawn, while the ref below decides whether a read is accepted. Only hold
  // changes them, so that they stay in step.
  const [isTaken, setTaken] = useState(false);
  // The camera reports a code over and over, also before the screen is drawn anew.
  const held = useRef(false);
  // Remembers just the latest text that was taken. Once a different code has been read, an earlier
  // one can be sent again.
  const lastText = useRef('');
  const { outcome, signIn } = useKioskLogin();

  // As an effect event it sees the current texts without being a dependency, so a change of texts
  // doesn't ask for the camera a second time.
  const askForCamera = useEffectEvent(() =>
    requestCameraPermission({
      title: texts.cameraPermission,
      message: texts.cameraAccessScanQRCodes,
    }),
  );
  useEffect(() => {
    void askForCamera().then(setGranted);
  }, []);

  // The ref changes at once and stops a read that arrives before the next render. The state alone
  // would let that read through, since the old callback would still see the old value.
  function hold(isHeld: boolean) {
    held.current = isHeld;
    setTaken(isHeld);
  }

  // Suppose A is read and then B while A is being sent: B is dropped. If A is refused, another
  // read of A is ignored because it equals the last text, but B is now accepted.
  function take(text: string) {
    // A code that was refused is not sent again.
    if (held.current || !text || text === lastText.current) return;
    lastText.current = text;
    hold(true);
    // The caller gets the raw text, not the session id, and gets it before the kiosk has answered.
    // A call therefore says that a code was read, not that the sign-in worked.
    onScanSuccess?.(text);
    // The answer is undefined when another attempt is still running, and then the hold is released
    // as after a refusal. True keeps it, so the camera doesn't come back behind the success
    // message.
    void signIn(sessionIdOf(text)).then((isSignedIn) => hold(isSignedIn ?? false));
  }

  // The reader is removed while a code is held. The toast sits outside that choice, so a refusal
  // stays visible over the camera picture when scanning resumes.
  return (
    <View style={[styles.page, { paddingTop: insets.top }]}>
      <StatusBar barStyle="light-content" backgroundColor={colors.BLACK} />
      <VynHeaderBackButton isOnDark />
      {isGranted === undefined && (
        <View style={styles.notice}>
          <ActivityIndicator size="large" color={colors.WHITE} aria-label={translate('loading')} />
          <Text style={[styles.text, BrandSansRegular()]}>{texts.requestingCameraAccess}</Text>
        </View>
      )}
      {isGranted === false && (
        <View style={styles.notice}>
          <VynImage source={Images.warningIcon} isSvgImage svgWidth={48} svgHeight={48} />
          <Text style={[styles.text, BrandSansRegular()]}>{texts.cameraPermission}</Text>
          <Text style={[styles.text, BrandSansRegular()]}>{texts.enableCameraAccess}</Text>
        </View>
      )}
      {isGranted && (
        <>
          <View style={styles.title}>
            <KioskTitle
              title={texts.signIntoKiosk.toUpperCase()}
              subtitle={texts.scanTheQrCode}
              isOnDark
            />
          </View>
          <View style={styles.camera}>
            {isTaken ? (
              <View style={styles.notice}>
                <Text style={[styles.text, BrandSansRegular()]}>{texts.qRCodeScanned}</Text>
              </View>
            ) : (
              <>
                <CodeReader onRead={take} style={StyleSheet.absoluteFill} testID="camera" />
                <ScanWindow hint={texts.positionQRCodeFrame} />
              </>
            )}
            <KioskToast outcome={outcome} />
          </View>
        </>
      )}
    </View>
  );
}

/** Darkens the picture around the place where the code belongs. */
const ScanWindow = ({ hint }: { hint: string }) => (
  <View style={[StyleSheet.absoluteFill, styles.overlay]}>
    <View style={styles.shade} />
    <View style={styles.middle}>
      <View style={styles.shade} />
      <View style={styles.window}>
        <View style={[styles.corner, styles.top, styles.left]} />
        <View style={[styles.corner, styles.top, styles.right]} />
        <View style={[styles.corner, styles.bottom, styles.left]} />
        <View style={[styles.corner, styles.bottom, styles.right]} />
      </View>
      <View style={styles.shade} />
    </View>
    <View style={styles.shade}>
      <Text style={[styles.text, styles.hint, BrandSansRegular()]}>{hint}</Text>
    </View>
  </View>
);

/**
 * Sets both the height of the middle row and the width of the gap in it, so the clear area is
 * square. The shades share the rest: on a screen 390 wide, 70 remain on either side.
 */
const WINDOW = 250;
const MARK = 4;

/**
 * A corner mark combines the corner style with one vertical and one horizontal edge, so just two
 * of its borders have a width. The overlay takes no touches, so they reach what lies beneath.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.BLACK },
  title: { paddingHorizontal: 16, paddingBottom: 16 },
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.WHITE },
  camera: { flex: 1 },
  overlay: { pointerEvents: 'none' },
  shade: { flex: 1, backgroundColor: colors.BLACK_TRANSPARENT_SHADOW },
  middle: { flexDirection: 'row', height: WINDOW },
  window: { width: WINDOW },
  corner: { position: 'absolute', width: 32, height: 32, borderColor: colors.WHITE },
  top: { top: 0, borderTopWidth: MARK },
  bottom: { bottom: 0, borderBottomWidth: MARK },
  left: { left: 0, borderLeftWidth: MARK },
  right: { right: 0, borderRightWidth: MARK },
  hint: { marginTop: 16, paddingHorizontal: 16 },
});
