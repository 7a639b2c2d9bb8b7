import type { ReactElement } from 'react';
import { useSelector } from 'react-redux';

import { Boundary } from '@/components/page/Boundary';
import type { CmsEntry } from '@/records/cms';
import type { DispositionContent } from '@/records/market';
import { selectIsLocalized } from '@/store/selectors';

import { SelectOrderHomeLocal, SelectOrderHomeNon } from './HomePickers';
import { LocalDispositionStarter, OrdersUnderWay } from './LocalDispositionStarter';
import { NonLocalDispositionStarter } from './StartBars';

export const START_ORDER_BLOCK = 'APP - Disposition - Start Order';

interface BarProps {
  fields: DispositionContent;
  screenName: string;
}

/**
 * The order decides which bar is drawn, and not the CMS's page: customers with an order get another
 * page than those without, and it may come late or never.
 */
const OrderBar = ({ fields, screenName }: BarProps) =>
  useSelector(selectIsLocalized) ? (
    <LocalDispositionStarter screenName={screenName} />
  ) : (
    <>
      <NonLocalDispositionStarter dispositionStater={fields} />
      {screenName !== '' && <OrdersUnderWay />}
    </>
  );

function barOf(fields: DispositionContent, drawsPickers: boolean, screenName: string) {
  if (fields.title === START_ORDER_BLOCK || fields.name === 'APP - Disposition - Change') {
    return <OrderBar fields={fields} screenName={screenName} />;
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

const START: CmsEntry[] = [{ fields: { title: START_ORDER_BLOCK } }];

/**
 * The home page's bar, for the top of a screen. It is drawn even where the page is missing or has no
 * bar, because orders begin with it.
 */
export function getDispositionModuleHeader(
  blocks: CmsEntry[] | null | undefined,
  screenName = '',
): ReactElement[] {
  const barsIn = (list: CmsEntry[]) =>
    list
      .map((block, place) => getDispositionComponent(block, place, false, screenName))
      .filter((bar) => bar !== null);
  const bars = barsIn(blocks ?? []);
  return bars.length > 0 ? bars : barsIn(START);
}
