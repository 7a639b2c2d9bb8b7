/*
 * Both classes must load and answer before a store exists.
 */
import AppUtils from './AppUtils';
import Utils from './Utils';

test('loads', () => {
  expect(Utils.getCustomerIdFromToken()).toBe('');
  expect(AppUtils.store).toBeNull();
});
