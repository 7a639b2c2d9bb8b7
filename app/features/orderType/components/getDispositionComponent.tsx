import type { ReactElement } from 'react';

import { Boundary } from '@/components/page/Boundary';
import type { DispositionContent } from '@/records/market';

import { SelectOrderHomeLocal, SelectOrderHomeNon } from './HomePickers';
import { LocalDispositionStarter } from './LocalDispositionStarter';
import { NonLocalDispositionStarter } from './StartBars';

export const START_ORDER_BLOCK = 'APP - Disposition - Start Order';

function barOf(fields: DispositionContent, drawsPickers: boolean, screenName: string) {
  if (fields.title === START_ORDER_BLOCK) {
    return <NonLocalDispositionStarter dispositionStater={fields} />;
  }
  if (fields.name === 'APP - Disposition - Change') {
    return <LocalDispositionStarter screenName={screenName} />;
  }
  if (drawsPickers && fields.title === 'Disposition - Localized') {
    return <SelectOrderHomeLocal dispositionModule={fields} />;
  }
  if (drawsPickers && fields.title === 'Disposition - Non-Localized') {
    return <SelectOrderHomeNon dispositionModule={fields} />;
  }
  return null;
}

/** The bar or picker that a block of a page stands for, if any. Only the home page draws pickers. */
export function getDispositionComponent(
  block: { fields?: unknown } | null | undefined,
  keyValue: number | string,
  drawsPickers = false,
  screenName = '',
): ReactElement | null {
  const bar = barOf((block?.fields ?? {}) as DispositionContent, drawsPickers, screenName);
  return (
    bar && (
      <Boundary key={keyValue} part="orderBar">
        {bar}
      </Boundary>
    )
  );
}
