import { boldFaceOf, everydayFaces, fontFiles } from './fontFiles';
import { registerFace } from './registerFace';

/** On a slow network the app starts with the system's face and changes over when ours arrives. */
const LONGEST_WAIT_MS = 3000;

const load = async (names: string[], isEveryday: boolean): Promise<void> => {
  const results = await Promise.allSettled(
    names.map((name) => {
      const boldFile = fontFiles[boldFaceOf(name) ?? ''];
      return registerFace({ name, file: fontFiles[name], boldFile, isEveryday });
    }),
  );
  results.forEach((result, index) => {
    if (result.status === 'rejected') console.warn(`No type face ${names[index]}:`, result.reason);
  });
};

const registerAll = async (): Promise<void> => {
  const names = Object.keys(fontFiles);
  const first = load(
    names.filter((name) => everydayFaces.has(name)),
    true,
  );

  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise<void>((resolve) => {
    timer = setTimeout(resolve, LONGEST_WAIT_MS);
  });
  await Promise.race([first, patience]);
  clearTimeout(timer);

  void first.then(() =>
    load(
      names.filter((name) => !everydayFaces.has(name)),
      false,
    ),
  );
};

let loading: Promise<void> | undefined;

/**
 * Registers the type faces, which begins with the first call. Resolves, and never fails, once the
 * first screen can be drawn: a face that cannot be had leaves its texts in the system's face.
 */
export const loadFonts = (): Promise<void> => (loading ??= registerAll());
