import { createHash } from 'node:crypto';

/** What AfriGis's plug-in does for a page, with the tiles of this back end. */
const code = `
window.AfriGIS = {
  map(panel, { zoom, center, zoomControl, authkey, mapType }) {
    if (authkey === undefined || mapType !== 'Vector') throw new Error('AfriGIS.map needs a key and a type');
    const map = L.map(panel, { zoom, center, zoomControl, attributionControl: false });
    const tiles = new URL('/tiles/', document.querySelector('script[src*="afrigis"]').src).href;
    L.tileLayer(tiles + '{z}/{x}/{y}', { maxZoom: 19 }).addTo(map);
    return map;
  },
};
`;

export const plugIn = {
  code,
  /** As pages name it, to know the file by. */
  digest: `sha384-${createHash('sha384').update(code).digest('base64')}`,
};
