import { useImperativeHandle, useRef } from 'react';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';

import type { WebPageProps } from './types';

export type { WebPageHandle, WebPageProps } from './types';

const openOutside = (url: string) => {
  Linking.openURL(url).catch(() => undefined);
};

export function WebPage({ ref, html, baseUrl, title, onMessage, onError, style }: WebPageProps) {
  const view = useRef<WebView>(null);
  useImperativeHandle(ref, () => ({
    runScript: (script) => view.current?.injectJavaScript(`${script};true;`),
  }));
  return (
    <WebView
      ref={view}
      source={{ html, baseUrl }}
      originWhitelist={['*']}
      style={style}
      accessibilityLabel={title}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      onError={onError}
      onHttpError={onError}
      onOpenWindow={({ nativeEvent }) => openOutside(nativeEvent.targetUrl)}
      onShouldStartLoadWithRequest={({ url, navigationType }) => {
        if (navigationType !== 'click') return true;
        openOutside(url);
        return false;
      }}
      javaScriptEnabled
      domStorageEnabled
      sharedCookiesEnabled
      thirdPartyCookiesEnabled
      allowsInlineMediaPlayback
      nestedScrollEnabled
      scrollEnabled={false}
    />
  );
}
