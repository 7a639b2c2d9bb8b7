import { currentState } from '@/domain/selectors';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectMarket } from '@/store/selectors';

const GUIDE = /nutri|allerg/i;

/**
 * Opens the chain's full guide: the link of the More tab that leads to one. Where no address says so, it
 * is the fourth of the second section.
 */
export function viewNutritionAllergen(): void {
  const sections = selectMarket(currentState()).header?.fields?.headerSection ?? [];
  const links = sections.flatMap(({ fields }) => fields?.links ?? []);
  const link =
    links.find(({ fields }) => GUIDE.test(`${fields?.externalurl} ${fields?.linkId}`)) ??
    sections[1]?.fields?.links?.[3];
  navigation.navigate(stackNavigation.MoreOptionExplore, link?.fields && { ...link.fields });
}
