import { memo } from 'react';
import { View } from 'react-native';

import { useTenantValue } from '@/store/tenant';

import type { CardHandlers } from '../hooks/useMenuCards';
import type { RowsProps } from '../hooks/useListPosition';
import type { Row } from '../rules/rows';
import { titleOf } from '../rules/sections';
import { MenuRow } from './MenuRow';
import { BlockHeading, SectionTitle } from './SectionTitle';
import { Upsell } from './suggestions';

interface Shared {
  handlers: CardHandlers;
  /** What a search found belongs to no section. */
  isFound?: boolean;
}

/** Scrolling redraws the list around it, never this. */
const RowContent = memo(function RowContent(props: Shared & { row: Row; hasUpsell: boolean }) {
  const { row, handlers, isFound, hasUpsell } = props;
  const { section, product, index, heading } = row;
  const isLocal = useTenantValue('componentOptions.app.plp.showCategoryLocalTitle', false);
  const title = titleOf(section, isLocal);
  if (!product) return <SectionTitle section={section} title={title} />;
  return (
    <>
      {heading ? <BlockHeading text={heading} /> : null}
      <MenuRow {...{ product, index, handlers }} {...(!isFound && { section, title })} />
      {hasUpsell && <Upsell product={product} />}
    </>
  );
});

/**
 * The rows that are drawn, as the scroll view's own children: phones and browsers then keep the one
 * in sight in its place when a guessed height above it turns out wrong.
 */
export function Rows(props: RowsProps & Shared & { currentSelectedItem?: string }) {
  const { drawn, measure, wishedRow, wishedView, currentSelectedItem, handlers, isFound } = props;
  return drawn.map(({ row, gap }) => (
    <View
      key={row.key}
      ref={row === wishedRow ? wishedView : undefined}
      onLayout={measure(row.key, row.product !== undefined)}
      collapsable={false}
      style={{ marginTop: gap }}
    >
      <RowContent
        {...{ row, handlers, isFound }}
        hasUpsell={row.product !== undefined && row.product.items[0].id === currentSelectedItem}
      />
    </View>
  ));
}
