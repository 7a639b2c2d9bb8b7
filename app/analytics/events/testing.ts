import { initialState, type TenantRecord } from '@/config/tenants';
import type { BasketLine } from '@/records/basket';
import { setStoreHandle } from '@/store/handle';
import type { AppStore } from '@/store/types';

export const itemMapById = { i1: { categoryId: 'c1', categoryName: 'Burgers' } };

/** Lets the builders find the Australian record, a menu and the given slices in the store. */
export function holdState(slices: object = {}, tenant: Partial<TenantRecord> = {}): void {
  const state = {
    tenantReducer: { ...initialState.au, ...tenant },
    menuReducer: { flatResponse: { itemMapById } },
    ...slices,
  };
  setStoreHandle({ getState: () => state } as unknown as AppStore);
}

/** Three burgers, with and without tax. */
export const line = (changes: Partial<BasketLine> = {}, item: Partial<BasketLine['item']> = {}) =>
  ({
    id: 'l1',
    quantity: 3,
    unitPrice: 600,
    ...changes,
    item: {
      id: 'i1',
      name: 'Burger',
      dname: [{ value: 'Big burger' }],
      unitPrice: 500,
      customProperties: [{ key: 'pricewithouttax', value: '450' }],
      ...item,
    },
  }) as BasketLine;
