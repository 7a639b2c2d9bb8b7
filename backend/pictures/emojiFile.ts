import { dirname, join } from 'node:path';

import { emoji } from './emoji';

const folder = join(dirname(require.resolve('@lobehub/fluent-emoji-3d/package.json')), 'assets');

/** Where the drawing of that name lies. */
export const emojiFile = (name: string) => join(folder, `${emoji[name]}.webp`);
