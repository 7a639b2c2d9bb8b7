import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';

import {
  handleShouldStartLoadWithRequest,
  isWebAddress,
  notAWebAddress,
  openOutside,
  originOf,
} from './addresses';
import { BRIDGE_GREETING, PAGE_BRIDGE, type PageReport } from './bridge';
import { arrived, followed, historyFrom, moved } from './history';
import type { WebPageProps } from './types';

export { isWebAddress } from './addresses';
export type { WebPageHandle, WebPageProps, WebPageState } from './types';

const WRITTEN = 'about:blank';
const RIGHTS = 'allow-scripts allow-forms allow-modals allow-popups';
/** How long after its load a page's greeting may still be on its way. */
const GREETING_MS = 3000;

/** The bridge goes first, but after the document type, which must stay in front. */
const withBridge = (html: string) =>
  html.replace(/^(\s*<!doctype[^>]*>)?/i, (start) => `${start}<script>${PAGE_BRIDGE}</script>`);

/** What is known of the pages that one frame element has shown. */
interface Visit {
  loads: number;
  greetings: number;
  /** The port of the present page, if that is at home. */
  port?: MessagePort;
  /** Scripts for a page that has not greeted yet. */
  waiting: string[];
  silence?: ReturnType<typeof setTimeout>;
}

export function WebPage(props: WebPageProps) {
  return <Frame key={props.html ?? props.uri} {...props} />;
}

function Frame({ ref, html, uri = '', title, style, testID, ...props }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const visit = useRef<Visit>({ loads: 0, greetings: 0, waiting: [] });
  const isWritten = html !== undefined;
  const [history, setHistory] = useState(() => historyFrom(isWritten ? WRITTEN : uri));
  const { load, addresses, at } = history;
  const canLoad = isWritten || isWebAddress(uri);
  // A page that would share the app's origin gets none at all.
  const hasOrigin = !isWritten && originOf(load.address) !== window.location.origin;

  useImperativeHandle(ref, () => ({
    runScript: (script) => {
      const { greetings, port, waiting } = visit.current;
      if (greetings === 0) waiting.push(script);
      else port?.postMessage(script);
    },
    goBack: () => setHistory((now) => moved(now, -1)),
    goForward: () => setHistory((now) => moved(now, 1)),
  }));

  const hear = useEffectEvent((report: PageReport, port: MessagePort, isAtHome: boolean) => {
    if (report.kind === 'link') {
      const url = String(report.url);
      if (props.onLink?.(url) === true) return;
      if (isWritten) openOutside(url);
      else if (handleShouldStartLoadWithRequest({ url })) setHistory((now) => followed(now, url));
    } else if (isAtHome && report.kind === 'message') {
      props.onMessage?.(String(report.text));
    } else if (isAtHome && props.injectedScript) {
      port.postMessage(props.injectedScript);
    }
  });

  const greet = useEffectEvent(({ source, origin, data, ports: [port] }: MessageEvent) => {
    if (!port || source !== frame.current?.contentWindow) return;
    if (data?.greeting !== BRIDGE_GREETING) return;
    const now = visit.current;
    // Without an origin a page cannot prove where it is from: only the first one is known.
    const isAtHome = hasOrigin
      ? origin === originOf(uri)
      : now.greetings === 0 && (isWritten || originOf(load.address) === originOf(uri));
    now.greetings += 1;
    now.port = isAtHome ? port : undefined;
    clearTimeout(now.silence);
    for (const script of now.waiting.splice(0)) now.port?.postMessage(script);
    port.onmessage = (event) => {
      if (visit.current === now && frame.current) hear(event.data, port, isAtHome);
    };
    const url = String(data.url);
    if (hasOrigin ? originOf(url) === origin : isWebAddress(url)) {
      setHistory((before) => arrived(before, url));
    }
  });

  useLayoutEffect(() => {
    const now = visit.current;
    const listener = (event: MessageEvent) => greet(event);
    window.addEventListener('message', listener);
    return () => {
      window.removeEventListener('message', listener);
      clearTimeout(now.silence);
      visit.current = { loads: 0, greetings: 0, waiting: [] };
    };
  }, [load.count]);

  const tell = useEffectEvent(() => {
    if (!canLoad) return props.onError?.(notAWebAddress());
    props.onNavigationStateChange?.({
      url: addresses[at],
      canGoBack: at > 0,
      canGoForward: at < addresses.length - 1,
    });
  });
  useEffect(() => void tell(), [addresses, at]);

  const loaded = () => {
    props.onLoadEnd?.();
    visit.current.loads += 1;
    if (!props.mustReport || visit.current.greetings >= visit.current.loads) return;
    visit.current.silence = setTimeout(
      () => props.onError?.(new Error('The page did not load')),
      GREETING_MS,
    );
  };

  return (
    <View style={style} testID={testID}>
      {canLoad && (
        <iframe
          key={load.count}
          ref={frame}
          title={title}
          sandbox={hasOrigin ? `${RIGHTS} allow-same-origin` : RIGHTS}
          referrerPolicy="strict-origin"
          {...(isWritten ? { srcDoc: withBridge(html) } : { src: load.address })}
          onLoad={loaded}
          style={styles.frame}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, width: '100%', height: '100%', border: 'none' } as object,
});
