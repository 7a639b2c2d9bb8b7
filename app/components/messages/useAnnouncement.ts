import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';

import { announce } from '@/platform/announcements';

const justSaid = new Set<string>();

/** Several parts of a page may say the same at the same moment: it is heard once. */
function sayOnce(text: string): void {
  if (justSaid.has(text)) return;
  justSaid.add(text);
  queueMicrotask(() => justSaid.clear());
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
  const isNews = useRef(isNewsAtFirst);
  const say = useEffectEvent(() => {
    const isTold = !isNews.current || !text.trim();
    isNews.current = true;
    if (isTold) return;
    if (page?.isFocused() === false) {
      const stop = page.addListener('focus', () => {
        stop();
        sayOnce(text);
      });
      return stop;
    }
    if (!isRegion) sayOnce(text);
  });
  useEffect(() => {
    const stop = say();
    return stop;
  }, [text]);
}
