import { sharedConstants } from '@/config/sharedConstants';
import type { Exclusion, MenuItem } from '@/records/menu';
import type { LocalisedText } from '@/records/shared';
import { DayJsUtil } from '@/utils/time/dateTime';

import type { MenuContext } from './MenuContext';

interface RecommendationRule {
  recommendationType: string;
  name?: LocalisedText[];
  /** Epoch seconds; 0 or absent for no end. */
  endDateTime?: number;
  recommendedItems?: MenuItem[];
  restrictedItems?: MenuItem[];
}

/** The catalogue's record of one item, with what the store has run out of. */
export interface ItemDetails {
  recommendationRules?: RecommendationRule[];
  exclusionsResponse?: Pick<Exclusion, 'itemId'>[];
}

interface RecommendedItem extends MenuItem {
  ruleName?: LocalisedText[];
  /** The item that it is recommended with. */
  parentId: string;
}

export interface Recommendations extends Omit<RecommendationRule, 'restrictedItems'> {
  recommendedItems: RecommendedItem[];
}

/** Those of one type, or by type for "all". */
export type SelectedRecommendations<Type extends string> = Type extends typeof sharedConstants.all
  ? Partial<Record<string, Recommendations>> | undefined
  : Partial<Recommendations>;

const isCurrent = ({ endDateTime }: RecommendationRule): boolean =>
  !endDateTime || endDateTime > DayJsUtil.nowInEpoch();

/** Chooses among the rules of an item: the last one that holds now, or the last of each type. */
export function selectType<Type extends string>(
  details: ItemDetails | undefined,
  type: Type,
  itemId: string,
  context: Pick<MenuContext, 'itemContent'>,
): SelectedRecommendations<Type> {
  const { recommendationRules: rules, exclusionsResponse = [] } = details ?? {};
  const excluded = new Set(exclusionsResponse.map((exclusion) => exclusion.itemId));

  const present = (rule: RecommendationRule): Recommendations => {
    const { restrictedItems, recommendedItems, ...rest } = rule;
    const items = isCurrent(rule) ? [...(recommendedItems ?? []), ...(restrictedItems ?? [])] : [];
    return {
      ...rest,
      recommendedItems: items
        .filter(({ id }) => !excluded.has(id))
        .map((item) => ({
          ...item,
          content: context.itemContent(item.id) ?? item.content,
          ruleName: rule.name,
          parentId: itemId,
        })),
    };
  };

  if (type === sharedConstants.all) {
    const byType = rules?.map((rule) => [rule.recommendationType, present(rule)]);
    return (byType && Object.fromEntries(byType)) as SelectedRecommendations<Type>;
  }
  const rule = rules?.findLast((one) => one.recommendationType === type && isCurrent(one));
  return (rule ? present(rule) : {}) as SelectedRecommendations<Type>;
}
