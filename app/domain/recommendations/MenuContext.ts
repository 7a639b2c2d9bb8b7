/*
 * Holds the tenant, store, menu and basket of one moment together, for the recommendation hook and
 * the requests it sends. Callers go through getInstance, which builds a candidate from the state
 * and swaps it in only if one of its fields differs, so the same object serves as a stable
 * selector result. The last item asked about is shared by all contexts and lies outside that
 * comparison.
 */
import { AuthManager } from '@/auth/AuthManager';
import type { TenantRecord } from '@/config/tenants';
import type { Basket } from '@/records/basket';
import type { MenuCatalogue, MenuProduct } from '@/records/menu';
import type { StoreRecord } from '@/records/store';
import { selectBasket, selectStore } from '@/store/selectors';
import { selectTenant } from '@/store/tenant/selectors';
import type { RootState } from '@/store/types';

import { currentState, keepUnlessChanged, selectMenu } from '../selectors';

const PRODUCT_SUFFIX = '-prod';

/** The order's menu and store at one moment. When either changes, there is a new context. */
export class MenuContext {
  private static current?: MenuContext;
  private static lastItemId?: string;

  static getInstance(itemId?: string, state: RootState = currentState()): MenuContext {
    MenuContext.lastItemId = itemId ?? MenuContext.lastItemId;
    return MenuContext.updateContext(state);
  }

  private static updateContext(state: RootState): MenuContext {
    const latest = new MenuContext(
      selectTenant(state),
      selectStore(state),
      selectMenu(state),
      selectBasket(state),
    );
    // Fields are compared by reference: a replaced basket gives a new context, a new item id does
    // not.
    MenuContext.current = keepUnlessChanged(MenuContext.current, latest);
    return MenuContext.current;
  }

  readonly user = AuthManager.getInstance();
  #products?: Record<string, MenuProduct>;

  private constructor(
    readonly tenant: TenantRecord,
    readonly store: StoreRecord | undefined,
    readonly menu: Partial<MenuCatalogue> | undefined,
    readonly cart: Partial<Basket> | undefined,
  ) {}

  /** The item that was last asked about. */
  get itemId(): string | undefined {
    return MenuContext.lastItemId;
  }

  get tenantId(): string {
    return this.tenant.tenantId;
  }

  get catalogName(): string | undefined {
    return this.store?.summary?.menu?.catalogs?.[0];
  }

  get allProdItemInMenu(): Record<string, MenuProduct> {
    // Built at first use and kept, since a new menu brings a new context. Only the first top
    // category is read; of two products with one id the later stays.
    this.#products ??= Object.fromEntries(
      (this.menu?.categories?.[0]?.categories ?? [])
        .flatMap((category) => category.products ?? [])
        .map((product) => [product.id, product]),
    );
    return this.#products;
  }

  /** What the menu shows of an item. */
  itemContent(itemId: string): MenuProduct['content'] {
    // Both forms of an id work: 'dip' is looked up as 'dip-prod', 'tart-prod' as it stands.
    const id = itemId.endsWith(PRODUCT_SUFFIX) ? itemId : `${itemId}${PRODUCT_SUFFIX}`;
    return this.allProdItemInMenu[id]?.content;
  }

  getBearerToken(): Promise<string> {
    return this.user.checkAndGetAuthToken();
  }
}
