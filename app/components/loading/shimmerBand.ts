import { colors } from '@/theme/colors';

const CLEAR = 'rgba(255, 255, 255, 0)';

/** A band of light that fades out at both edges. */
export const shimmerBand = {
  width: 160,
  gradient: {
    colors: [CLEAR, colors.WHITE_WITH_HALF_OPACITY, CLEAR],
    start: { x: 0, y: 0 },
    end: { x: 1, y: 0 },
  },
} as const;
