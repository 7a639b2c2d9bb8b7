import { Asset } from 'expo-asset';

const fontFace = (name: string, file: number, weight: string) => {
  const face = new FontFace(name, `url("${Asset.fromModule(file).uri}")`, {
    weight,
    display: 'swap',
  });
  document.fonts.add(face);
  return face;
};

/**
 * Registers a font file under a face name. A browser would smear a face to make it bold, so every
 * weight is given a real file; the bold one is fetched only if a text asks for it.
 */
export const registerFace = async (
  name: string,
  file: number,
  boldFile?: number,
): Promise<void> => {
  if (boldFile === undefined) {
    await fontFace(name, file, '100 900').load();
    return;
  }
  fontFace(name, boldFile, '600 900');
  await fontFace(name, file, '100 599').load();
};
