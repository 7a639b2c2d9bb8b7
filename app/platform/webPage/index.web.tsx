import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { WebPageProps } from './types';

export type { WebPageHandle, WebPageProps } from './types';

/** Gives the page the channel that it has on phones. */
const CHANNEL =
  '<script>window.ReactNativeWebView={postMessage:(text)=>parent.postMessage(text,"*")}</script>';

export function WebPage({ ref, html, title, onMessage, style }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useImperativeHandle(ref, () => ({
    runScript: (script) => {
      const page = frame.current?.contentWindow as (Window & typeof globalThis) | null | undefined;
      page?.eval(script);
    },
  }));

  useEffect(() => {
    const receive = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onMessage]);

  return (
    <View style={style}>
      <iframe ref={frame} title={title} srcDoc={CHANNEL + html} style={styles.frame} />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, width: '100%', height: '100%', border: 'none' } as object,
});
