import { filesOf, ownTiles, type PublicFile } from '@/config/publicFiles';
import type { Tiles } from '@/config/publicHosts';
import { config } from '@/config/reader';

/** Where map pages find what they are made of. */
export interface WebMapSettings {
  /** The map library, on one host after another. */
  library: PublicFile[];
  styles: PublicFile;
  /** The plug-in that draws AfriGis's own maps. Without an address or a digest it is not loaded. */
  afriGis: PublicFile;
  /** Map tiles for when the plug-in cannot be loaded; without this, each page has public ones. */
  tiles?: Tiles;
}

export const webMapSettings = (): WebMapSettings => ({
  library: filesOf('mapLibrary'),
  styles: filesOf('mapStyles')[0],
  afriGis: { url: config('AFRIGIS_MAP_URL', ''), digest: config('AFRIGIS_MAP_DIGEST', '') },
  tiles: ownTiles(),
});

/** The origin from which map pages run: the chain's own site. */
export const webMapOrigin = () => config('APP_UI_URL', '');
