import { webMapFiles } from '../../webMap/files';
import type { Keys, KeySource } from '..';

/** What the map pages for AfriGis are made of, and how they know it for the right thing. */
export const mapKeys = ({ origin }: KeySource): Keys => ({
  WEB_MAP_LIBRARY_URLS: `${origin}/web-map/leaflet.js ${origin}/web-map-mirror/leaflet.js`,
  WEB_MAP_LIBRARY_DIGEST: webMapFiles['leaflet.js'].digest,
  WEB_MAP_STYLES_URL: `${origin}/web-map/leaflet.css`,
  WEB_MAP_STYLES_DIGEST: webMapFiles['leaflet.css'].digest,
  AFRIGIS_MAP_URL: `${origin}/web-map/afrigis.js`,
  AFRIGIS_MAP_DIGEST: webMapFiles['afrigis.js'].digest,
});
