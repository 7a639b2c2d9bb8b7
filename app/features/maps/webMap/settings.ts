import { config } from '@/config/reader';

/** A file that a map page loads, with the digest that tells whether it is the right one. */
export interface PageFile {
  url: string;
  /** "sha384-…" */
  digest: string;
}

export interface Tiles {
  url: string;
  attribution: string;
}

/** Where map pages find what they are made of. */
export interface WebMapSettings {
  /** The map library, on one host after another. */
  library: PageFile[];
  styles: PageFile;
  /** The plug-in that draws AfriGis's own maps. */
  afriGis: PageFile;
  /** For when that cannot be had; without an address each page has public ones. */
  tiles?: Tiles;
}

const fileAt = (url: string, digestKey: string): PageFile => ({
  url,
  digest: config(digestKey, ''),
});

export function webMapSettings(): WebMapSettings {
  const tiles = config('MAP_TILES_URL');
  return {
    library: config('WEB_MAP_LIBRARY_URLS', '')
      .split(' ')
      .map((url) => fileAt(url, 'WEB_MAP_LIBRARY_DIGEST')),
    styles: fileAt(config('WEB_MAP_STYLES_URL', ''), 'WEB_MAP_STYLES_DIGEST'),
    afriGis: fileAt(config('AFRIGIS_MAP_URL', ''), 'AFRIGIS_MAP_DIGEST'),
    tiles: tiles ? { url: tiles, attribution: '' } : undefined,
  };
}

/** The origin from which map pages run: the chain's own site. */
export const webMapOrigin = () => config('APP_UI_URL', '');
