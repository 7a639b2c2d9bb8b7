import { initialState, type TenantRecord } from '@/config/tenants';
import type { BasketLine } from '@/records/basket';
import { holdState } from '@/store/testing/holdState';

export const itemMapById = { i1: { categoryId: 'c1', categoryName: 'Burgers' } };

/** Lets the builders find the Australian record, a menu and the given slices in the store. */
export function holdMenuState(slices: object = {}, tenant: Partial<TenantRecord> = {}): void {
  holdState({
    tenantReducer: { ...initialState.au, ...tenant },
    menuReducer: { flatResponse: { itemMapById } },
    ...slices,
  });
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
