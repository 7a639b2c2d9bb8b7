import { lazy, Suspense, useState } from 'react';

import { VynButton } from '@/components/VynButton';
import { buildKey } from '@/config/build';
import { appStyles } from '@/theme/appStyles';

import { DeveloperPage } from './DeveloperPage';

const ComponentGallery = lazy(() => import('@/components/gallery/ComponentGallery'));

interface Props {
  isOpen: boolean;
  onClose: () => void;
}

function ComponentsPage({ isOpen, onClose }: Props) {
  return (
    <DeveloperPage title="Components" isOpen={isOpen} onClose={onClose}>
      <Suspense fallback={null}>
        <ComponentGallery />
      </Suspense>
    </DeveloperPage>
  );
}

/** Opens the page of all shared components from the developer menu. */
export function ComponentsButton() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <VynButton
        buttonText="Components"
        onPress={() => setOpen(true)}
        customButtonStyles={appStyles.whiteButton}
        testID="btn-components"
      />
      <ComponentsPage isOpen={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

const isAskedFor =
  buildKey('ENVIRONMENT') !== 'PROD' && globalThis.location?.pathname === '/components';

/** Opens the same page in a browser that came to the address "/components". */
export function ComponentsAddress() {
  const [isOpen, setOpen] = useState(isAskedFor);
  return isOpen ? <ComponentsPage isOpen onClose={() => setOpen(false)} /> : null;
}
