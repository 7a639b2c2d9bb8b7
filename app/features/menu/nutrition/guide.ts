import { currentState } from '@/domain/surroundings';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectMarket } from '@/store/selectors';

/** Opens the chain's full guide, which is the fourth link of the More tab's second section. */
export function viewNutritionAllergen(): void {
  const link = selectMarket(currentState()).header?.fields?.headerSection?.[1]?.fields?.links?.[3];
  navigation.navigate(stackNavigation.MoreOptionExplore, link?.fields && { ...link.fields });
}
