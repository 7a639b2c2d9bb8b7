import type { Drawing } from '@/theme/images';

import { hiddenFromReaders } from '../accessibility';
import { VynImage } from './VynImage';

/** A drawing that only repeats what the words beside it say. Without a size it has its own. */
export const Icon = ({ source, size }: { source: Drawing; size?: number }) => (
  <VynImage source={source} isSvgImage svgWidth={size} svgHeight={size} {...hiddenFromReaders} />
);
