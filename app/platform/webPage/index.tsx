import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { WebView } from 'react-native-webview';
import type { ShouldStartLoadRequest } from 'react-native-webview/lib/WebViewTypes';

import {
  handleShouldStartLoadWithRequest,
  isOfAnotherApp,
  isWebAddress,
  notAWebAddress,
  openOutside,
  openPaymentApp,
  originOf,
} from './addresses';
import type { WebPageProps } from './types';

export { isWebAddress } from './addresses';
export type { WebPageHandle, WebPageProps, WebPageState } from './types';

/** Lets the script check the page's address itself: the page may have moved on before it runs. */
function onlyAt(home: string | undefined, script: string): string {
  const isAtHome = home
    ? `location.origin === ${JSON.stringify(home)}`
    : `!location.protocol.startsWith('http')`;
  return `if (${isAtHome}) {\n${script}\n};true;`;
}

export function WebPage({ ref, html, baseUrl, uri, title, style, testID, ...props }: WebPageProps) {
  const view = useRef<WebView>(null);
  const isWritten = html !== undefined;
  const home = originOf(isWritten ? baseUrl : uri);
  const source = isWritten ? { html, baseUrl } : isWebAddress(uri) && { uri };

  useImperativeHandle(ref, () => ({
    runScript: (script) => view.current?.injectJavaScript(onlyAt(home, script)),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));

  const canLoad = source !== false;
  const refuse = useEffectEvent(() => props.onError?.(notAWebAddress()));
  useEffect(() => {
    if (!canLoad) refuse();
  }, [canLoad]);
  if (!source) return <View style={style} testID={testID} />;

  const mayLoad = ({ url, navigationType, isTopFrame }: ShouldStartLoadRequest) => {
    // Android never says "click".
    const isClick = navigationType === 'click';
    const isOwnLoad = url === (isWritten ? baseUrl : uri) || url.startsWith('about:');
    if (!isClick && (isOwnLoad || isTopFrame === false)) return true;
    if (props.onLink?.(url) === true) return false;
    if (props.onAppMissing && isOfAnotherApp(url)) {
      void openPaymentApp(url).then((missing) => missing && props.onAppMissing?.(missing));
      return false;
    }
    if (!isWritten || props.onAppMissing) return handleShouldStartLoadWithRequest({ url });
    openOutside(url);
    return false;
  };

  return (
    <WebView
      ref={view}
      source={source}
      originWhitelist={['*']}
      style={style}
      testID={testID}
      accessibilityLabel={title}
      injectedJavaScript={props.injectedScript ? onlyAt(home, props.injectedScript) : undefined}
      onMessage={({ nativeEvent: { url, data } }) => {
        const from = originOf(url);
        if (from === home || (isWritten && from === undefined)) props.onMessage?.(data);
      }}
      onNavigationStateChange={({ url, canGoBack, canGoForward }) =>
        props.onNavigationStateChange?.({ url, canGoBack, canGoForward })
      }
      onLoadEnd={() => props.onLoadEnd?.()}
      onError={props.onError}
      onHttpError={props.onError}
      onOpenWindow={({ nativeEvent: { targetUrl } }) => {
        if (props.onLink?.(targetUrl) !== true) openOutside(targetUrl);
      }}
      onShouldStartLoadWithRequest={mayLoad}
      javaScriptEnabled
      domStorageEnabled
      sharedCookiesEnabled
      thirdPartyCookiesEnabled
      allowsInlineMediaPlayback
      // On Android it keeps all drags to itself. Maps need that, and a page that cannot scroll must not.
      nestedScrollEnabled={props.scrollEnabled !== false}
      cacheEnabled={isWritten}
      cacheMode={isWritten ? 'LOAD_DEFAULT' : 'LOAD_NO_CACHE'}
      scrollEnabled={props.scrollEnabled ?? !isWritten}
    />
  );
}
