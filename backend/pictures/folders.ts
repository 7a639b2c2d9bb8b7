/*
 * Tells which folder holds a picture, trying dishes, then scenes, then emoji; dish files are
 * listed once, at load, so later additions stay unknown.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';

import { scenes } from './scenes/scenes';

export const dishFolder = join(__dirname, 'dishes');
const dishes = new Set(readdirSync(dishFolder));

export const isDish = (name: string) => dishes.has(`${name}.webp`);

/** Where a picture of the catalogue lies. */
export function folderOf(name: string) {
  if (isDish(name)) return 'dishes';
  return Object.hasOwn(scenes, name) ? 'scenes' : 'emoji';
}
