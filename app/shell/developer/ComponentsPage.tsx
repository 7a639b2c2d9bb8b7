/*
 * Offers pages of examples, by buttons in the developer menu or by an address. Both ways look up
 * the same list and render the chosen entry in a modal page. The examples are loaded lazily, at
 * module level, so each keeps one component identity and its code is fetched only when first
 * rendered.
 */
import { type ComponentType, lazy, Suspense, useState } from 'react';

import { VynButton } from '@/components/buttons/VynButton';
import { appStyles } from '@/theme/appStyles';

import { ModalPage } from '../ModalPage';
import type { GalleryPath } from './GalleryAddress';
import { useNextScreen } from './useNextScreen';

interface Gallery {
  title: string;
  path: GalleryPath;
  Examples: ComponentType;
}

/** Pages of examples, each with its address in a browser. */
const galleries: Gallery[] = [
  {
    title: 'Components',
    path: '/components',
    Examples: lazy(() => import('@/components/gallery/ComponentGallery')),
  },
  {
    title: 'Content',
    path: '/content',
    Examples: lazy(() => import('@/content/gallery/ContentGallery')),
  },
  {
    title: 'Stores',
    path: '/stores',
    Examples: lazy(() => import('@/features/stores/gallery/StoresGallery')),
  },
  {
    title: 'Order type',
    path: '/order-type',
    Examples: lazy(() => import('@/features/orderType/gallery/OrderTypeGallery')),
  },
];

/**
 * The whole entry is spread into the page, so a new field of `Gallery` reaches it as a prop too.
 */
interface Props extends Gallery {
  isOpen: boolean;
  onClose: () => void;
}

/**
 * The empty fallback leaves the title and the close button in view while the examples load.
 */
function GalleryPage({ title, Examples, isOpen, onClose }: Props) {
  useNextScreen(onClose);
  return (
    <ModalPage title={title} isOpen={isOpen} onClose={onClose}>
      <Suspense fallback={null}>
        <Examples />
      </Suspense>
    </ModalPage>
  );
}

/** Opens the pages of examples from the developer menu. */
export function ComponentsButton() {
  // Holds the entry itself; undefined means closed and unmounts the page.
  const [open, setOpen] = useState<Gallery>();
  return (
    <>
      {galleries.map((gallery) => (
        <VynButton
          key={gallery.path}
          buttonText={gallery.title}
          onPress={() => setOpen(gallery)}
          customButtonStyles={appStyles.whiteButton}
          testID={`btn-${gallery.title.toLowerCase()}`}
        />
      ))}
      {open && <GalleryPage {...open} isOpen onClose={() => setOpen(undefined)} />}
    </>
  );
}

/**
 * The path is read only at mounting: a later change has no effect, and after closing the page
 * stays closed. An unknown path shows nothing.
 */
export function GalleryAt({ path }: { path: GalleryPath }) {
  const [open, setOpen] = useState(() => galleries.find((gallery) => gallery.path === path));
  return open ? <GalleryPage {...open} isOpen onClose={() => setOpen(undefined)} /> : null;
}
