/*
 * Runs reCAPTCHA inside an embedded web page and passes its events on to the host's callbacks.
 * `getTemplate` builds the page, which posts each event as JSON; `hear` reads it, updates the
 * height and the loading cover, and calls the matching callback. The token reaches the host only
 * through `onVerify`.
 */
import { useRef, useState } from 'react';
import { ActivityIndicator, Platform, StyleSheet, View } from 'react-native';

import { config } from '@/config/reader';
import { WebPage, type WebPageHandle } from '@/platform/webPage';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { getTemplate, type TemplateValues } from './template';

/**
 * `scriptUrl` is left out because the component reads it from the configuration.
 */
interface Props extends Partial<Omit<TemplateValues, 'scriptUrl'>> {
  baseUrl?: string;
  onLoad?: () => void;
  onVerify?: (token: string) => void;
  /**
   * The token given to `onVerify` no longer counts after this, and the check must be done again.
   */
  onExpire?: () => void;
  onError?: (error: unknown) => void;
  onOpen?: () => void;
  onClose?: () => void;
}

/**
 * Each name holds the list of arguments of its event. An event without arguments still arrives as
 * `[]`, which is truthy, so testing the name is enough.
 */
type Message = Partial<
  Record<'open' | 'close' | 'load' | 'expire' | 'error' | 'verify', unknown[]>
>;

function parsed(text: string): Message {
  try {
    // The text 'null' is valid JSON but cannot be destructured, hence the fallback.
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}

/**
 * Before scaling, 90 for the box alone; with a challenge open, 560 on Android and 500 elsewhere.
 */
const getHeightForRecaptchaContainer = (isOpen: boolean) =>
  scaledHeight(isOpen ? Platform.select({ android: 560, default: 500 }) : 90);

const SERVICE = 'https://www.google.com/recaptcha/api.js';

/** The check that no robot is writing. It grows while the service shows a challenge. */
export function Recaptcha({
  siteKey = '',
  size = 'normal',
  theme = 'light',
  lang = '',
  baseUrl,
  ...host
}: Props) {
  const page = useRef<WebPageHandle>(null);
  const [isLoading, setLoading] = useState(true);
  const [isOpen, setOpen] = useState(false);
  const scriptUrl = config('RECAPTCHA_SCRIPT_URL', SERVICE);

  function hear(text: string) {
    const { open, close, load, expire, error, verify } = parsed(text);
    // `{"open":[]}` leaves `close` undefined and gives true; `{"close":[]}` gives false. Other
    // events leave the height alone.
    if (open || close) setOpen(!close);
    if (open) host.onOpen?.();
    if (close) host.onClose?.();
    if (load) {
      host.onLoad?.();
      // An invisible check has no box to tick, so it is started from here. `window.rnRecaptcha`
      // exists by now, since the page sets it before posting `load`.
      if (size === 'invisible') page.current?.runScript('window.rnRecaptcha.execute();');
      setLoading(false);
    }
    if (expire) host.onExpire?.();
    if (error) host.onError?.(error[0]);
    // Anything but a string is dropped, so the host never takes `{"verify":[null]}` for a token.
    if (typeof verify?.[0] === 'string') host.onVerify?.(verify[0]);
  }

  return (
    <View style={{ height: getHeightForRecaptchaContainer(isOpen) }}>
      <WebPage
        ref={page}
        html={getTemplate({ scriptUrl, siteKey, size, theme, lang })}
        baseUrl={baseUrl}
        title={translate('recaptchaLabel')}
        onMessage={hear}
        onLink={(url) => !url.includes('/recaptcha/')}
        style={[styles.page, appStyles.webViewOpacity]}
        testID="webview"
      />
      {isLoading && (
        <View style={[StyleSheet.absoluteFill, styles.loading]}>
          <ActivityIndicator
            size="large"
            color={colors.RED}
            accessibilityLabel={translate('loading')}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  loading: { justifyContent: 'center', backgroundColor: colors.WARM_GRAY },
});
