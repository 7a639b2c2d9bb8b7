import { Asset } from 'expo-asset';

import type { Face } from './registerFace';

const addFace = (name: string, source: string, descriptors: FontFaceDescriptors) => {
  const face = new FontFace(name, source, { display: 'swap', ...descriptors });
  document.fonts.add(face);
  return face;
};

const urlOf = (file: number) => `url("${Asset.fromModule(file).uri}")`;

// Our faces hold no Japanese. Beside a bold one the system's regular letters would look lost.
const JAPANESE = 'U+3000-30FF, U+3400-9FFF, U+FF00-FFEF';
const SYSTEM_JAPANESE_BOLD = [
  'HiraginoSans-W6',
  'Hiragino Sans W6',
  'NotoSansCJKjp-Bold',
  'NotoSansJP-Bold',
  'Yu Gothic Bold',
]
  .map((name) => `local("${name}")`)
  .join();

/**
 * Registers a font file under a face name. A browser would smear a face to make it bold, so heavy
 * texts get a real bold file instead. It fetches a file when a text first wants it; only everyday
 * faces are fetched, and waited for, ahead.
 */
export const registerFace = async ({ name, file, boldFile, isEveryday }: Face): Promise<void> => {
  const face = addFace(name, urlOf(file), { weight: boldFile ? '100 599' : '100 900' });
  if (boldFile) addFace(name, urlOf(boldFile), { weight: '600 900' });
  else addFace(name, SYSTEM_JAPANESE_BOLD, { weight: '100 900', unicodeRange: JAPANESE });
  if (isEveryday) await face.load();
};
