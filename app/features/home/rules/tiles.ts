import type { MenuCategory } from '@/records/menu';

const updateCategory = (categories: MenuCategory[] = []): MenuCategory[] =>
  categories.flatMap((category) => {
    if (category.categories?.length) return category.categories;
    return category.products?.length ? [category] : [];
  });

/** The first category is drawn large, whichever it is; a locked secret menu has no small tile. */
export function tilesOf(categories: MenuCategory[], secret: { url: string; isUnlocked: boolean }) {
  const [large, ...others] = updateCategory(categories).filter((one) => one.isHidden === false);
  return {
    large: large as MenuCategory | undefined,
    small: others.filter(({ url }) => secret.isUnlocked || url !== secret.url),
  };
}
