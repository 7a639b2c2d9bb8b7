import { hiddenFromReaders } from '../accessibility';
import type { PictureSource } from './imageSource';
import { VynImage } from './VynImage';

/** A drawing that only repeats what the words beside it say. Without a size it has its own. */
export const Icon = ({ source, size }: { source: PictureSource; size?: number }) => (
  <VynImage source={source} isSvgImage svgWidth={size} svgHeight={size} {...hiddenFromReaders} />
);
