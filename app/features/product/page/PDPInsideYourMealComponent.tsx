/*
 * Shows a product's description, cut to a length that the tenant sets, with a link that opens and
 * closes the rest. The text comes from the content record or from the product itself, as a setting
 * decides. A short text appears whole and without the link.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SectionHeading } from '@/components/page/SectionHeading';
import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { looks, MARGIN } from '../parts/looks';
import type { ProductItem } from '../rules/records';

/** What is in the product: the beginning of its description, and the rest on a press. */
export function PDPInsideYourMealComponent({ data }: { data: ProductItem }) {
  // The state belongs to this component and not to the data, so an open text stays open when the
  // data prop changes.
  const [isOpen, setOpen] = useState(false);
  const length = useTenantValue('componentOptions.PdpComponent.characterLength', 35);
  // Holds a translation key, not the title itself; translate turns it into text below.
  const title = useTenantValue('componentOptions.app.pdp.mealOptionsTitleTxt', 'insideYourMeal');
  const fromContent = useTenantValue('componentOptions.app.pdp.getMealOptionsFromContent', false);
  // A missing description becomes an empty text, so the length and slice below work without a
  // check.
  const text = String(
    (fromContent ? data.content?.longDescription : data.longDescription?.[0]?.value) ?? '',
  );
  // A text of exactly the limit is not cut. With a limit of 35, 35 characters appear whole, and 36
  // become the first 35 and three dots.
  const isLong = text.length > length;

  return (
    <View style={[styles.block, looks.lineBelow]}>
      <View style={styles.heading}>
        <BrandMark />
        <SectionHeading title={translate(title)} testID="txt-pdpInsideMeal" />
      </View>
      <Txt
        tone="grey"
        testID={isOpen ? 'txt-productDescriptionReadLess' : 'txt-productDescriptionReadMore'}
      >
        {isLong && !isOpen ? `${text.slice(0, length)}...` : text}
        {isLong && ' '}
        {isLong && (
          <Txt
            look="label"
            tone="red"
            style={styles.more}
            role="button"
            onPress={() => setOpen(!isOpen)}
          >
            {translate(isOpen ? 'readLess' : 'readMore')}
          </Txt>
        )}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6, padding: MARGIN },
  // Makes the link easier to press, without moving any line.
  more: { paddingVertical: 6 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
