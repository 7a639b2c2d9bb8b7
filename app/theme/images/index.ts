import { entries } from './entries';

export type { Drawing } from './types';

type Entries = Readonly<typeof entries>;
export type ImageName = keyof Entries;

let instance: Entries | undefined;

/** The registry of the pictures that ship inside the app. */
export const ImageRegistry = {
  getInstance: (): Entries => (instance ??= Object.freeze(entries)),
};

/**
 * The app's own pictures by name, the same for every tenant, language and brand look. Drawings go
 * to `VynImage` with `isSvgImage`, pictures to any image view.
 */
export const Images = ImageRegistry.getInstance();
