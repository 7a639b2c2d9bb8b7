import { lazy, Suspense } from 'react';

import { isShopBuild } from '@/config/build';

const paths = ['/components', '/content', '/stores', '/order-type'] as const;
export type GalleryPath = (typeof paths)[number];

// Read at once, because the navigators soon change the address.
const askedFor = isShopBuild()
  ? undefined
  : paths.find((path) => path === globalThis.location?.pathname);

const GalleryAt = lazy(async () => ({ default: (await import('./ComponentsPage')).GalleryAt }));

/** Opens a page of examples in a browser that came to its address. */
export function GalleryAddress() {
  if (!askedFor) return null;
  return (
    <Suspense fallback={null}>
      <GalleryAt path={askedFor} />
    </Suspense>
  );
}
