/*
 * Looks up a picture by its path and gives its bytes with content type, length and dimensions. The
 * first part of the path picks the kind, and a name must be known to that kind before a file is
 * read. Whatever matches no branch ends in a Refusal with status 404. Icons alone are changed on
 * the way, by writing the tone's colour into them.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { Refusal } from '../shared/errors';
import { dishSize } from './dishes/clay';
import { emoji } from './emoji';
import { emojiFile } from './emojiFile';
import { posters } from './posters/posters';
import { dishFolder, isDish } from './folders';
import { scenes, sceneSize } from './scenes/scenes';

interface PictureFile {
  content: Buffer;
  contentType: 'image/svg+xml' | 'image/webp' | 'video/webm';
  size: number;
  width: number;
  height: number;
}

const tones: Record<string, string> = {
  red: '#E4002B',
  black: '#202124',
  grey: '#646464',
  white: '#FFFFFF',
};

/**
 * A picture by its path: `emoji/<name>.webp` (the names stand in `emoji.ts`),
 * `dishes/<id>.webp` (in `dishes/`), `scenes/<name>.webp` (in `scenes/`), `posters/<name>.webp` (in `posters/`),
 * the film `films/meal.webm`
 * or `icons/<tone>/<name>.svg` (the files stand in `icons/`).
 */
export function pictureFile(path: string): PictureFile {
  const parts = path.split('/');
  // Takes off just the last extension, which is not checked further: icons/red/cart.svg gives the
  // name cart and leaves icons and red as kind and tone.
  const name = parts.pop()?.replace(/\.\w+$/, '') ?? '';
  const [kind, tone] = parts;
  if (kind === 'emoji' && name in emoji) {
    const content = readFileSync(emojiFile(name));
    return { content, contentType: 'image/webp', size: content.length, width: 256, height: 256 };
  }
  if (kind === 'scenes' && name in scenes) {
    const content = readFileSync(join(__dirname, 'scenes', `${name}.webp`));
    return { content, contentType: 'image/webp', size: content.length, ...sceneSize };
  }
  if (kind === 'dishes' && isDish(name)) {
    const content = readFileSync(join(dishFolder, `${name}.webp`));
    const size = content.length;
    return { content, contentType: 'image/webp', size, width: dishSize, height: dishSize };
  }
  if (kind === 'films' && name === 'meal') {
    const content = readFileSync(join(__dirname, 'films', 'meal.webm'));
    // The same dimensions as the canvas on which the film is recorded.
    return { content, contentType: 'video/webm', size: content.length, width: 600, height: 508 };
  }
  if (kind === 'posters' && Object.hasOwn(posters, name)) {
    const content = readFileSync(join(__dirname, 'posters', `${name}.webp`));
    const [width, height] = posters[name].size;
    return { content, contentType: 'image/webp', size: content.length, width, height };
  }
  // The pattern admits no dot or slash, so the name stays a single file name within icons.
  if (kind === 'icons' && tone in tones && /^[\w-]+$/.test(name)) {
    // Coloured before the length is taken, since a tone's code is shorter than the word it
    // replaces.
    const content = Buffer.from(readIcon(path, name).replaceAll('currentColor', tones[tone]));
    // Needs a viewBox that starts at 0 0: "0 0 24 24" gives 24 and 24. Otherwise both are
    // undefined and become NaN.
    const [, width, height] = /viewBox="0 0 (\S+) (\S+)"/.exec(content.toString()) ?? [];
    return {
      content,
      contentType: 'image/svg+xml',
      size: content.length,
      width: Number(width),
      height: Number(height),
    };
  }
  throw unknownPicture(path);
}

function readIcon(path: string, name: string) {
  try {
    return readFileSync(join(__dirname, 'icons', `${name}.svg`), 'utf8');
  } catch {
    throw unknownPicture(path);
  }
}

const unknownPicture = (path: string) =>
  new Refusal(404, 'UNKNOWN_PICTURE', `No picture "${path}"`);
