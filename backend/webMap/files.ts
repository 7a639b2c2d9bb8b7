import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

interface WebMapFile {
  type: string;
  content: Buffer;
  /** As pages name it, to know the file by. */
  digest: string;
}

export function fileOf(type: string, content: Buffer): WebMapFile {
  const digest = `sha384-${createHash('sha384').update(content).digest('base64')}`;
  return { type, content, digest };
}

const library = join(__dirname, '../../node_modules/leaflet/dist');

/** What AfriGis's plug-in does for a page, with the tiles of this back end. */
const plugIn = `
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

/** The files that map pages load from their makers. */
export const webMapFiles = {
  'leaflet.js': fileOf('text/javascript', readFileSync(join(library, 'leaflet.js'))),
  'leaflet.css': fileOf('text/css', readFileSync(join(library, 'leaflet.css'))),
  'afrigis.js': fileOf('text/javascript', Buffer.from(plugIn)),
};
