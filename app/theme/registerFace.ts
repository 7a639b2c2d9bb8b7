import { loadAsync } from 'expo-font';

export interface Face {
  name: string;
  file: number;
  /** The file for texts that ask for this face in bold; missing for faces that are bold. */
  boldFile?: number;
  /** Whether the first screen needs it. */
  isEveryday: boolean;
}

/** Registers a font file under a face name. For bold texts `drawnFace` chooses another face. */
export const registerFace = ({ name, file }: Face): Promise<void> => loadAsync(name, file);
