import { lazy, Suspense, useSyncExternalStore } from 'react';

import { consentView } from '@/platform/consent';

import { loadPatiently } from './loadPatiently';

/** Most starts ask for no consent: the code of the pages arrives with the question. */
const load = () => loadPatiently(() => import('./ConsentSheets'));
const ConsentQuestion = lazy(async () => ({ default: (await load()).ConsentQuestion }));
const PreferenceCentre = lazy(async () => ({ default: (await load()).PreferenceCentre }));

/** The question of the first start and, behind it or from the menu, the choice by category. */
export function ConsentPages() {
  const view = useSyncExternalStore(consentView.subscribe, consentView.current);
  if (view === 'closed') return null;
  return <Suspense>{view === 'banner' ? <ConsentQuestion /> : <PreferenceCentre />}</Suspense>;
}
