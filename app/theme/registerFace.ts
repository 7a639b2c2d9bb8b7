import { loadAsync } from 'expo-font';

/** Registers a font file under a face name. Phones derive a missing bold by themselves. */
export const registerFace = (name: string, file: number, _boldFile?: number): Promise<void> =>
  loadAsync(name, file);
