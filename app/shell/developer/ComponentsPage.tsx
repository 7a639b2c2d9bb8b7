import { lazy, Suspense, useState } from 'react';

import { VynButton } from '@/components/VynButton';
import { buildKey } from '@/config/build';
import { appStyles } from '@/theme/appStyles';

import { ModalPage } from '../ModalPage';
import { useNextScreen } from './useNextScreen';

/** Pages of examples, each with its address in a browser. */
const galleries = [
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
];

type Gallery = (typeof galleries)[number];

interface Props extends Gallery {
  isOpen: boolean;
  onClose: () => void;
}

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

// Asked at once: the navigators soon write an address of their own.
const askedFor =
  buildKey('ENVIRONMENT') === 'PROD'
    ? undefined
    : galleries.find(({ path }) => path === globalThis.location?.pathname);

/** Opens a page of examples in a browser that came to its address. */
export function ComponentsAddress() {
  const [open, setOpen] = useState(askedFor);
  return open ? <GalleryPage {...open} isOpen onClose={() => setOpen(undefined)} /> : null;
}
