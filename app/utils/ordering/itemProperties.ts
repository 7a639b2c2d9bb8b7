import { Platform } from 'react-native';

import { toggleBackground } from '@/config/appConstants/menu';
import type { KeyValue } from '@/records/shared';
import { colors } from '@/theme/colors';
import { scaledWidth } from '@/theme/scale';

import { translate } from '../language/translation';

type Properties = KeyValue<unknown>[] | null | undefined;
type Pair = { value?: unknown }[];

/** An item or modifier with a list of named properties, or that list itself. */
export type PropertySource = Properties | object;

const listOf = (source: PropertySource, field: string): unknown[] => {
  const list = Array.isArray(source) ? source : (source as Record<string, unknown>)?.[field];
  return Array.isArray(list) ? list : [];
};

const textOf = (value: unknown): string =>
  value === undefined || value === null ? '' : `${value}`;

/** The value of the first property with that key. */
export function getKeyValue<Value = string>(
  source: PropertySource,
  key: string,
  field = 'additionalProperties',
): Value | undefined {
  const property = (listOf(source, field) as KeyValue<Value>[]).find((entry) => entry?.key === key);
  return property?.value;
}

/** The same from a list whose properties are pairs of records; there the last one counts. */
export function getPriceWithoutTaxKeyValue<Value = string>(
  source: PropertySource,
  key: string,
  field = 'additionalProperties',
): Value | undefined {
  const pairs = listOf(source, field).filter(Array.isArray) as Pair[];
  return pairs.findLast(([name]) => name?.value === key)?.[1]?.value as Value | undefined;
}

interface CultureAttribute {
  attribute: string;
  value?: { value?: string }[];
}

/** A promotion's text: the one for the customer's language, else the general one. */
export function getCustomProperties(
  properties: KeyValue[] | null | undefined,
  key: string,
  attributes?: CultureAttribute[] | null,
): string {
  return (
    attributes?.findLast(({ attribute }) => attribute === key)?.value?.[0]?.value ||
    properties?.findLast((property) => property.key === key)?.value ||
    ''
  );
}

export function getCalories(properties: PropertySource): string | number {
  return getKeyValue(properties, 'calories') || 0;
}

export function getServings(properties: PropertySource): string {
  const servings = getKeyValue(properties, 'servings');
  return servings ? ` • ${servings}` : ' ';
}

interface BadgeTag {
  key: string;
  value?: string;
}

/** The badges that a product may carry, in the language of the moment. A custom label brings its own text. */
function getBadgeTags(): BadgeTag[] {
  return [
    { key: 'customlabelfield' },
    { key: 'exclusive', value: translate('exclusiveDeal') },
    { key: 'newitem', value: translate('new') },
    { key: 'topseller', value: translate('topSeller') },
  ];
}

/** All badges of a product as one text, in the colour of the last. */
export function getBadgeValue(properties: PropertySource): { color: string; value: string } {
  const tags = getBadgeTags();
  const badges = (listOf(properties, 'additionalProperties') as KeyValue<unknown>[]).filter(
    ({ key, value }) =>
      // Older menus write "customlabel" for "customlabelfield".
      key && tags.some((tag) => tag.key.includes(key)) && textOf(value) && value !== 'False',
  );
  const texts = badges.map(({ key, value }) =>
    value === 'True' ? tags.find((tag) => tag.key === key)?.value : textOf(value),
  );
  return {
    color: toggleBackground.includes(badges.at(-1)?.key ?? '') ? colors.WHITE : colors.RED,
    value: texts.filter(Boolean).join(' & '),
  };
}

const LONGEST_LINE = 18;

/** Measures of the ribbon behind an offer's text, which hangs over the card's left edge. */
export function calculateBannerWidth(text: string, widthPerCharacter = 9.5) {
  const unit = widthPerCharacter || 9.5;
  const wraps = text.length > LONGEST_LINE;
  let bannerWidth = (wraps ? 22 : text.length) * unit;
  let margin = bannerWidth * (Platform.OS === 'ios' ? -0.08 : -0.077);
  if (bannerWidth <= 80) {
    bannerWidth = 100;
    margin = -8;
  }
  if (text.length >= 8 && !wraps) {
    bannerWidth += scaledWidth(35);
    margin = -8;
  }
  return {
    marginLeftStyle: { marginLeft: scaledWidth(margin), zIndex: 2 },
    bannerWidth,
    textWrapWidth: wraps ? { width: LONGEST_LINE * unit } : {},
  };
}
