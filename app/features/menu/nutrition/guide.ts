import { currentState } from '@/domain/surroundings';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

interface MarketFields {
  header?: { fields?: { headerSection?: { fields?: { links?: { fields?: object }[] } }[] } };
}

/** Opens the chain's full guide, which is the fourth link of the More tab's second section. */
export function viewNutritionAllergen(): void {
  const fields = currentState().moreReducer?.response?.moreContent?.fields as MarketFields;
  const link = fields?.header?.fields?.headerSection?.[1]?.fields?.links?.[3];
  navigation.navigate(stackNavigation.MoreOptionExplore, link?.fields && { ...link.fields });
}
