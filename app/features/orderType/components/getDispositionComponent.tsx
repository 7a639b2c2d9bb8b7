import type { ReactElement } from 'react';

import type { DispositionContent } from '@/records/market';

import { SelectOrderHomeLocal, SelectOrderHomeNon } from './HomePickers';
import { LocalDispositionStarter } from './LocalDispositionStarter';
import { NonLocalDispositionStarter } from './StartBars';

export const START_ORDER_BLOCK = 'APP - Disposition - Start Order';

/** The bar or picker that a block of a page stands for, if any. Only the home page draws pickers. */
export function getDispositionComponent(
  block: { fields?: unknown } | null | undefined,
  keyValue: number | string,
  drawsPickers = false,
  screenName = '',
): ReactElement | null {
  const fields = (block?.fields ?? {}) as DispositionContent;
  if (fields.title === START_ORDER_BLOCK) {
    return <NonLocalDispositionStarter key={keyValue} dispositionStater={fields} />;
  }
  if (fields.name === 'APP - Disposition - Change') {
    return <LocalDispositionStarter key={keyValue} screenName={screenName} />;
  }
  if (drawsPickers && fields.title === 'Disposition - Localized') {
    return <SelectOrderHomeLocal key={keyValue} dispositionModule={fields} />;
  }
  if (drawsPickers && fields.title === 'Disposition - Non-Localized') {
    return <SelectOrderHomeNon key={keyValue} dispositionModule={fields} />;
  }
  return null;
}
