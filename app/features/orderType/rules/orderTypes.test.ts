/*
 * Checks that the CMS decides order and words of the order types, and that the tenant's record
 * steps in when no entry is usable.
 */
import { tenantRecord } from '../../../../backend/shared/tenants';
import { offeredOrderTypes } from './orderTypes';

const entry = (dispositionType?: string, buttonText?: string) => ({
  fields: { dispositionType, buttonText },
});
const toYou = entry('delivery', 'To you');

test.each([
  ['the order and words of the CMS', [entry('pickup', 'Collect'), toYou], 'Collect, To you'],
  ['the app’s word on a button without one', [entry('pickup'), toYou], 'takeAway, To you'],
  ['nothing for what names no order type', [entry(), {}, entry('Oops', 'x'), toYou], 'To you'],
  ['the country’s own where nothing is named', [entry(undefined, 'x')], 'delivery, takeAway'],
])('customers choose from %s', (_, supportedDispositions, buttons) => {
  // In the last case the entry has a text but no type, so it is dropped and the list falls back.
  const offered = offeredOrderTypes({ supportedDispositions }, tenantRecord('au'));
  expect(offered.map(({ buttonText }) => buttonText).join(', ')).toBe(buttons);
});
