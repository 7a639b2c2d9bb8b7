/*
 * Holds the pieces from which the map pages are put together: escaped data, pin icons, stylesheet
 * links, the HTML frame and the script helpers. A page's script starts with its data from
 * `asData`, followed by `SHARED_SCRIPT` and the page's own code, and `writePage` sets the result
 * into the frame. Nothing here keeps state between pages.
 */
import type { PublicFile } from '@/config/publicFiles';
import { getLanguage } from '@/utils/language/translation';

/** Data inside a page's script. It cannot end the script, whatever customers and stores are called. */
export const asData = (value: unknown): string =>
  JSON.stringify(value).replace(
    /[<>&\u2028\u2029]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

interface PinIcon {
  width: number;
  height: number;
  color: string;
}

/** A pin with the brand's mark as an icon of the map library, drawn in the page itself. */
export function pinIcon({ width, height, color }: PinIcon) {
  // The shape is drawn for 28 by 41, and other sizes scale it without distortion. At 17 by 23 the
  // height decides: 23 / 41 is about 0.56, so the pin is some 15.7 wide and centred. `btoa` takes
  // no characters beyond Latin-1, so the drawing has to stay within them.
  const drawing =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 28 41">` +
    `<path d="M14 40C6 30 1 23 1 14a13 13 0 0 1 26 0c0 9-5 16-13 26z" fill="${color}" stroke="#fff" stroke-width="1.5"/>` +
    '<g transform="translate(5 5) scale(.75)">' +
    '<path d="M2 3.5C8.5 3.5 12 9.5 12 21.5 5 19.5 2 12.5 2 3.5ZM22 3.5C15.5 3.5 12 9.5 12 21.5 19 19.5 22 12.5 22 3.5Z" fill="#fff4dc"/>' +
    '<circle cx="12" cy="4.6" r="2.6" fill="#ffb81c"/></g></svg>';
  // The anchor is the middle of the lower edge, so the tip marks the place. For 28 by 41 that is
  // [14, 41], and the popup opens 41 above it, at the pin's top.
  return {
    iconUrl: `data:image/svg+xml;base64,${btoa(drawing)}`,
    iconSize: [width, height],
    iconAnchor: [width / 2, height],
    popupAnchor: [0, -height],
  };
}

/**
 * The browser drops a stylesheet that does not match its digest. For a file from another origin it
 * can check this only with `crossorigin` set.
 */
export const stylesheet = ({ url, digest }: PublicFile): string =>
  `<link rel="stylesheet" href="${url}" integrity="${digest}" crossorigin="anonymous">`;

interface Page {
  head: string;
  body: string;
  script: string;
}

/** A page as wide as the phone, whose links open outside of it. */
export const writePage = ({ head, body, script }: Page): string => `<!doctype html>
<html lang="${getLanguage() || 'en'}">
  <head><title>Map</title>
    <meta charset="utf-8">
    <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
    <base target="_blank">
    ${head}
  </head>
  <body>
    ${body}
    <script>${script}</script>
  </body>
</html>`;

/** What both kinds of page do alike. */
export const SHARED_SCRIPT = `
const LOAD_MILLIS = 15000;

function post(message) {
  try {
    window.ReactNativeWebView.postMessage(JSON.stringify(message));
  } catch {}
}

/** Loads a file that has the expected digest; \`say\` words the two ways in which that can fail. */
function loadScript({ url, digest }, say) {
  return new Promise((resolve, reject) => {
    // Without a digest a browser would run whatever comes.
    if (!url || !digest) throw new Error(say.failed);
    const script = document.createElement('script');
    const timer = setTimeout(() => reject(new Error(say.late)), LOAD_MILLIS);
    script.src = url;
    script.integrity = digest;
    script.crossOrigin = 'anonymous';
    script.onload = () => {
      clearTimeout(timer);
      resolve();
    };
    script.onerror = () => {
      clearTimeout(timer);
      reject(new Error(say.failed));
    };
    document.head.append(script);
  });
}

/** Replaces the map's panel before another try: a map library does not take the same one twice. */
function freshPanel() {
  const panel = document.getElementById('map');
  const fresh = panel.cloneNode(false);
  panel.replaceWith(fresh);
  return fresh;
}
`;
