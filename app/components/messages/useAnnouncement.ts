import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useId, useRef } from 'react';

import { announce } from '@/platform/announcements';

/** What was said a moment ago and still stands there, with the part that said it. */
const justSaid = new Map<string, { part: string; at: number }>();
const MOMENT_MILLIS = 2000;

/** Several parts may say the same of one event, such as a page and the sheet over it: it is heard once. */
function sayOnce(text: string, part: string): void {
  const last = justSaid.get(text);
  const at = Date.now();
  if (last && last.part !== part && at - last.at < MOMENT_MILLIS) return;
  justSaid.set(text, { part, at });
  announce(text);
}

interface Options {
  /** Off for what stands on a page from the beginning: then only changes are news. */
  isNewsAtFirst?: boolean;
  /** The text is a region to which readers listen while its page is in front. */
  isRegion?: boolean;
}

/**
 * Has screen readers say a text, and each one that replaces it, once. What comes while another page
 * covers this one is said on the return.
 */
export function useAnnouncement(text: string, options: Options = {}): void {
  const { isNewsAtFirst = true, isRegion = false } = options;
  const page = useContext(NavigationContext);
  const part = useId();
  const isNews = useRef(isNewsAtFirst);
  const say = useEffectEvent(() => {
    const isTold = !isNews.current || !text.trim();
    isNews.current = true;
    if (isTold) return;
    if (page?.isFocused() === false) {
      const stop = page.addListener('focus', () => {
        stop();
        sayOnce(text, part);
      });
      return stop;
    }
    if (!isRegion) sayOnce(text, part);
  });
  useEffect(() => {
    const stop = say();
    return () => {
      stop?.();
      if (justSaid.get(text)?.part === part) justSaid.delete(text);
    };
  }, [text, part]);
}
