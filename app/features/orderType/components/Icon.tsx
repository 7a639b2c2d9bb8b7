import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import type { Drawing } from '@/theme/images';

/** A small drawing beside a text that says the same. */
export const Icon = ({ source, size = 16 }: { source: Drawing; size?: number }) => (
  <VynImage source={source} isSvgImage svgWidth={size} svgHeight={size} {...hiddenFromReaders} />
);
