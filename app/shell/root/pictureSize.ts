const BUCKETS = [
  { dimension: 375, bucketSize: 'xs' },
  { dimension: 540, bucketSize: 'sm' },
  { dimension: 720, bucketSize: 'md' },
  { dimension: 960, bucketSize: 'lg' },
  { dimension: 1140, bucketSize: 'xl' },
];

/** The size in which catalogue pictures are asked for; of two that are as near, the smaller. */
export const getClosestScreenWidth = (width: number) =>
  BUCKETS.reduce((kept, bucket) =>
    Math.abs(bucket.dimension - width) < Math.abs(kept.dimension - width) ? bucket : kept,
  );
