/*
 * Flattens a menu tree into lists and lookup maps, so that a node can be found without walking the
 * tree again. The walk goes down from categories to products, items, modifier groups and options,
 * and every function adds to the one `FlatMenu` that it is handed. Each record gets its parent's
 * id and a path from the starting node. Lists hold every occurrence, while the maps filled through
 * `enter` keep the first, so the order of the walk decides which one a lookup returns.
 */
import type {
  FlatItem,
  FlatMenu,
  FlatProduct,
  MenuCategory,
  MenuItem,
  MenuProduct,
  ModifierGroup,
} from '@/records/menu';

/** A catalogue, or one item: whatever has lists of further nodes. */
interface Tree {
  id: string;
  name?: string;
  categories?: MenuCategory[];
  products?: MenuProduct[];
  modgrps?: ModifierGroup[];
}

interface Parent {
  id: string;
  path: string;
}

/**
 * The starting node has an empty path, which adds no dot: its first category is "categories[0]",
 * and an item further down "categories[0].categories[0].products[1].items[0]".
 */
const placeUnder = ({ id, path }: Parent, type: string, list: string, index: number) => ({
  type,
  parentID: id,
  path: `${path && `${path}.`}${list}[${index}]`,
});

/** Of several nodes with one key, the first in the tree counts. */
function enter<Node>(map: Record<string, Node>, key: string | undefined, node: Node) {
  // Asks for own keys only, so an id such as "constructor" is not taken for one already entered.
  if (key !== undefined && !Object.hasOwn(map, key)) map[key] = node;
}

/**
 * Calls itself for the groups of an option, to any depth. An option is listed before what stands
 * under it.
 */
function addGroups(flat: FlatMenu, groups: ModifierGroup[] | undefined, parent: Parent) {
  groups?.forEach(({ modifiers, ...fields }, groupIndex) => {
    // The place is spread after the fields, so it overrides a type, parent or path that the node
    // brought along.
    const group = {
      ...fields,
      ...placeUnder(parent, 'modGroup', 'modgrps', groupIndex),
      toggleOpen: groupIndex === 0,
      isUpdated: false,
    };
    flat.modgrps.push(group);
    modifiers?.forEach(({ modgrps, ...option }, index) => {
      const modifier = {
        ...option,
        ...placeUnder(group, 'modifier', 'modifiers', index),
        checked: Boolean(option.isDefault),
      };
      flat.modifiers.push(modifier);
      addGroups(flat, modgrps, modifier);
    });
  });
}

function addItems(flat: FlatMenu, items: MenuItem[] | undefined, product: FlatProduct) {
  const { categoryId, categoryName } = product;
  items?.forEach(({ modgrps, ...fields }, index) => {
    const item: FlatItem = {
      ...fields,
      ...placeUnder(product, 'item', 'items', index),
      categoryId,
      categoryName,
    };
    flat.items.push(item);
    enter(flat.itemMapById, item.id, item);
    enter(flat.itemMapByUrl, item.url, item);
    // The key is the first item's id, not the product's own: "wrap" leads to "wrap-prod". Further
    // sizes are not entered.
    if (index === 0) enter(flat.productMapById, item.id, product);
    // The product is already in the list and the maps; they share this object, so they see the
    // item too. Here the last of two equal ids counts.
    product.itemMapByItemId[item.id] = item;
    addGroups(flat, modgrps, item);
  });
}

function addChildren(flat: FlatMenu, node: Tree, path: string) {
  const parent = { id: node.id, path };
  node.categories?.forEach((child, index) => {
    // Taken out only to keep the children off the record; the recursion below gets the whole
    // `child`.
    const { categories: _categories, products: _products, ...fields } = child;
    const category = { ...fields, ...placeUnder(parent, 'category', 'categories', index) };
    flat.categories.push(category);
    enter(flat.categoryMapById, category.id, category);
    enter(flat.categoryMapByUrl, category.url, category);
    // Runs before the category's own products are added, so an item that stands in both is found
    // by its place in the sub-category.
    addChildren(flat, child, category.path);
  });
  node.products?.forEach(({ items, ...fields }, index) => {
    const product: FlatProduct = {
      ...fields,
      ...placeUnder(parent, 'product', 'products', index),
      categoryId: node.id,
      categoryName: node.name ?? '',
      url: fields.url || items?.[0]?.url,
      itemMapByItemId: {},
    };
    flat.products.push(product);
    addItems(flat, items, product);
  });
  // For a single item this is the only step with work to do; its groups have paths from
  // "modgrps[0]" on.
  addGroups(flat, node.modgrps, parent);
}

/**
 * All that stands under a catalogue or an item, as lists and maps of new records without their
 * children. An item's flat list has no catalogue name.
 */
export function createFlatList(node: Tree, catalogName = ''): FlatMenu {
  const flat: FlatMenu = {
    catalogName,
    categories: [],
    categoryMapById: {},
    categoryMapByUrl: {},
    products: [],
    productMapById: {},
    items: [],
    itemMapById: {},
    itemMapByUrl: {},
    modgrps: [],
    modifiers: [],
  };
  addChildren(flat, node, '');
  return flat;
}
