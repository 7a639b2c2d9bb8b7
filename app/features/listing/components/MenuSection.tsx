import { memo } from 'react';
import { View } from 'react-native';

import { useTenantValue } from '@/store/tenant';

import type { CardHandlers } from '../hooks/useCardActions';
import { type Measure, parts } from '../hooks/useListPosition';
import { blocksOf, type Section, titleOf } from '../rules/sections';
import { MenuRow } from './MenuRow';
import { BlockHeading, SectionTitle } from './SectionTitle';
import { Upsell } from './suggestions';

interface Props {
  section: Section;
  handlers: CardHandlers;
  currentSelectedItem?: string;
  measure: Measure;
}

/** A category with its dishes. Scrolling redraws the list around it, never this. */
export const MenuSection = memo(function MenuSection(props: Props) {
  const { section, handlers, currentSelectedItem, measure } = props;
  const isLocal = useTenantValue('componentOptions.app.plp.showCategoryLocalTitle', false);
  const title = titleOf(section, isLocal);
  const rows = blocksOf(section).flatMap(({ heading, data }) =>
    data.map((product, place) => ({ product, heading: place === 0 ? heading : undefined })),
  );
  return (
    <View onLayout={measure(parts.section(section))}>
      <View onLayout={measure(parts.title(section))}>
        <SectionTitle section={section} title={title} />
      </View>
      {rows.map(({ product, heading }, index) => (
        <View key={`${index} ${product.id}`} onLayout={measure(parts.row(section, index))}>
          {heading ? <BlockHeading text={heading} /> : null}
          <MenuRow {...{ product, index, section, title, handlers }} />
          {product.items[0].id === currentSelectedItem && <Upsell product={product} />}
        </View>
      ))}
    </View>
  );
});
