import { record } from '@/platform/recorder';

import type { Shared } from './types';

/** Most desktop browsers have no sheet: there the share is only recorded. */
export async function share(shared: Shared): Promise<void> {
  record('sharing', 'share', shared);
  await navigator.share?.({ title: shared.title, text: shared.message }).catch(() => undefined);
}
