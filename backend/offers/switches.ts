/*
 * Offers groups of flags as switches for the control page, each reading and writing the flags in
 * the server's memory.
 */
import type { Switch } from '../control/switches';
import { newFlags } from '../flags';

const flagSwitch = (title: string, ...names: string[]): Switch => ({
  title,
  notice: 'at the next start',
  // The first flag speaks for the whole group, as `set` gives them all one value. A flag that is
  // missing counts as off.
  isOn: (server) => server.memory.of(newFlags)[names[0]] === true,
  set: (server, on) => {
    for (const name of names) server.memory.of(newFlags)[name] = on;
  },
});

export const offerSwitches: Record<string, Switch> = {
  'revised-rewards': flagSwitch('Revised rewards', 'showRevampedRewards'),
  'redeem-by-code': flagSwitch(
    'Redeem by code',
    'componentOptions.app.coupons.showRedeemBtn',
    'componentOptions.app.coupons.showRedeemBtnDetails',
  ),
  'general-counter-coupons': flagSwitch(
    'General counter coupons',
    'componentOptions.coupons.enableGuestGeneralCoupon',
  ),
};
