import { loadAsync } from 'expo-font';

export interface Face {
  name: string;
  file: number;
  /** What a text is drawn with that wants this face and bold as well; none for bold faces. */
  boldFile?: number;
  /** Whether the first screen needs it. */
  isEveryday: boolean;
}

/** Registers a font file under a face name. For bold texts `drawnFace` chooses another face. */
export const registerFace = ({ name, file }: Face): Promise<void> => loadAsync(name, file);
