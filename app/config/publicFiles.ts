import { PACKAGE_HOSTS, packages, type Tiles } from './publicHosts';
import { config } from './reader';

/** A file from outside that a page loads, with the digest that tells whether it is the right one. */
export interface PublicFile {
  url: string;
  /** "sha384-…" */
  digest: string;
}

/** The file's address on each host, in the order in which to try them. */
export const filesOf = (name: keyof typeof packages): PublicFile[] =>
  config('PACKAGE_HOSTS', PACKAGE_HOSTS)
    .split(' ')
    .map((host) => ({ url: host + packages[name].path, digest: packages[name].digest }));

/** The chain's own map tiles. Without them each map uses public ones. */
export function ownTiles(): Tiles | undefined {
  const url = config('MAP_TILES_URL');
  return url ? { url, attribution: '' } : undefined;
}
