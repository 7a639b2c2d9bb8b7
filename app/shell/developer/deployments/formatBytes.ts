const UNITS = ['Bytes', 'KB', 'MB', 'GB'];

/** "1.5 KB" for 1536; what exceeds the largest unit is counted in it. */
export function formatBytes(bytes: number, decimals = 2): string {
  if (bytes === 0) return '0 Bytes';
  const power = Math.min(Math.floor(Math.log(bytes) / Math.log(1024)), UNITS.length - 1);
  const value = Number((bytes / 1024 ** power).toFixed(Math.max(decimals, 0)));
  return `${value} ${UNITS[power]}`;
}
