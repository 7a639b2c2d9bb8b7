import { useState } from 'react';

import { openLink, pathInApp } from '@/platform/appLinks';
import { WebPage } from '@/platform/webPage';
import type { WebPageContent } from '@/records/homePage';
import { translate } from '@/utils/language/translation';

import { documentOf } from './document';

const FIRST_HEIGHT = 100;

/** The list around the page scrolls instead. With 'none', browsers would not let it. */
const HOLD_STILL = `document.body.style.touchAction = 'pan-y';
document.documentElement.style.overflow = 'hidden';`;

/** Links of the app open in it, all others as they do from any written page. */
function followLink(url: string): boolean {
  const isOfApp = pathInApp(url) !== undefined;
  if (isOfApp) openLink(url);
  return isOfApp;
}

/** A small web page written in the CMS, as high as it says it is. It has no origin, so no storage. */
export function StaticBrandPage({ data }: { data: WebPageContent }) {
  const [height, setHeight] = useState(FIRST_HEIGHT);
  function hear(message: string) {
    const reported = Number(message);
    if (Number.isFinite(reported) && reported > 0) setHeight(reported);
  }
  return (
    <WebPage
      html={documentOf(data)}
      title={data.title ?? translate('vynTxt')}
      injectedScript={HOLD_STILL}
      onMessage={hear}
      onLink={followLink}
      style={{ height }}
      testID="webview"
    />
  );
}
