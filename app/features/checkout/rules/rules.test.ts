/*
 * Pins the rules that turn a checkout's choices into checked fields, options and request bodies,
 * with no rendering and no network. One basket, the staged order made of it and one setting are
 * shared by the cases, which spread them into altered copies and never change them in place. Most
 * tables hold an input beside the expected outcome, so a new case is usually a new row. Amounts
 * are whole numbers in the smallest unit, so an order of 4.00 is written as 400.
 */
import type { Order, TippingOption } from '@/records/order';

import { CURB_SIDE, isSettled, noChoices } from './choices';
import { contactProblems, ordererOf, personOf } from './contact';
import { type GuestField, guestOf } from './guestForm';
import { createOptions } from './handover';
import { isOrderOf, orderKeyOf } from './orderOfBasket';
import {
  getCreateOrderRequest,
  getValidateOrderRequest,
  handoverOf,
  type Setting,
} from './requests';
import { customTipProblem, getDeliveryChargeForSummary, tipOf } from './tips';

const member = {
  firstName: 'Asha',
  lastName: 'Rao',
  email: 'a@example.com',
  phoneNumber: '9876543210',
};
/**
 * For an order that is wanted now, the comparison of terms puts 0 in place of the time, so
 * `futureDateTime` has no weight here.
 */
const requestedDateTime = { isForNow: true, futureDateTime: 0 };
/**
 * It has no `displayFlag`, so this delivery does not ask how to hand over the order unless a case
 * adds the flag or the setting insists.
 */
const basket = {
  id: 'b',
  service: 'delivery',
  store: { storeId: 's' },
  requestedDateTime,
  total: 2000,
};
/**
 * Made from the basket so that store, service, time and total agree and `isOrderOf` holds until a
 * case changes something. Its own `id` replaces the basket's, which is why the basket's id is
 * passed separately.
 */
const order: Order = {
  ...basket,
  id: 'o',
  status: 'staged',
  orderingDateTime: 0,
  foodLines: [],
};
/**
 * Without a `tableNumber` a dine-in request says nothing about a table. The first address line is
 * what an additional line is compared with, to avoid sending it twice.
 */
const setting: Setting = {
  basket,
  customer: { id: 'c', ...member },
  customProperties: [],
  addressLines: ['12 City Walk'],
  additionalAddress: '',
  deliveryPartners: 'vyn',
  passDeliveryPartnerForPickup: false,
  tendertypeWithoutPayment: 'coupon',
  eventCode: '',
  handoverWords: { leave: 'leave_at_door', meet: 'meet_at_door' },
};
const card = { tenderType: 'credit-card' };
/**
 * 15 percent of the basket's 2000 is 300. For a percentage the amount is in `calculatedValue`,
 * while `value` holds the percentage itself.
 */
const percent: TippingOption = { name: '15%', value: 15, calculatedValue: 300, isDefault: true };

describe('tips', () => {
  // The rows cover a percentage, a fixed amount, a typed amount and no tip. A typed amount counts
  // by its `value` even where tips are composite, the -1 of an untouched "Other" comes to 0, and
  // "Not Now" comes to 0 whatever numbers it carries.
  test.each([
    [percent, 'composite', 300],
    [{ name: '$5', value: 500 }, 'absolute', 500],
    [{ name: 'Other', value: 750 }, 'composite', 750],
    [{ name: 'Other', value: -1 }, 'absolute', 0],
    [{ name: 'Not Now', value: 5, calculatedValue: 5 }, 'composite', 0],
  ] as const)('%j as %s comes to %d', (option, driverTippingChargeType, amount) => {
    expect(getDeliveryChargeForSummary(option, { driverTippingChargeType })).toBe(amount);
  });

  test('a percentage follows an order that has changed', () => {
    // Same option, other amount: the customer's pick still holds 300 from the earlier total, and
    // the order's 450 has to win.
    const dearer = { driverTippingChargeOption: [{ ...percent, calculatedValue: 450 }] };
    expect(tipOf(dearer, percent)?.calculatedValue).toBe(450);
  });

  const notNow = { name: 'Not Now', value: 0 };
  const five = { name: '$5', value: 500 };
  const other = { name: 'Other', value: -1 };
  // The columns are the pick, the option marked as default and the tip expected. With a subtotal
  // of 400, a typed 4000 falls back to the offered option with its -1, whereas exactly 400 is
  // kept, so the limit is inclusive. The tile of 500 is too high both as a pick and as the
  // default.
  test.each([
    ['an own amount', { ...other, value: 4000 }, notNow, { ...other, value: -1 }],
    ['an own amount as high as the subtotal', { ...other, value: 400 }, notNow, { value: 400 }],
    ['a tile', five, notNow, notNow],
    ['the default', undefined, five, undefined],
    ['a tile, as is the default', five, five, undefined],
  ])('on an order of 4.00, %s is no tip above it', (_, picked, byDefault, tip) => {
    // The default is found by identity, so a row must name one of the shared constants; an equal
    // copy would leave the order without a default.
    const driverTippingChargeOption = [notNow, five, other].map((option) => ({
      ...option,
      isDefault: option === byDefault,
    }));
    const smaller = {
      subTotal: 400,
      driverTippingChargeType: 'absolute',
      driverTippingChargeOption,
    };
    const found = tipOf(smaller as Order, picked);
    if (tip) expect(found).toMatchObject(tip);
    else expect(found).toBeUndefined();
  });

  // The text is in whole units and the limits in the smallest one, so 100 and 2500 mean 1.00 to
  // 25.00, both included. A comma works as the decimal sign, and an empty field is no problem yet.
  test.each([
    ['25', ''],
    ['7,5', ''],
    ['', ''],
    ['25.01', 'tippingExceededMessage'],
    ['0.99', 'tippingInvalidMessage'],
    ['.', 'tippingInvalidMessage'],
  ])('an own amount of "%s": %s', (text, problem) =>
    expect(customTipProblem(text, 100, 2500)).toBe(problem),
  );
});

describe('the validation', () => {
  test('a new tip replaces the one that the order holds', () => {
    // The total already includes the old tip: 2300 - 300 + 500 gives the expected 2500. Adding the
    // new tip to the total as it stands would charge 2800.
    const tipped = { ...order, total: 2300, driverTippingCharge: 300 };
    const tip = { name: 'Other', value: 500 };
    expect(getValidateOrderRequest(tipped, card, { ...noChoices, tip }, setting)).toMatchObject({
      tenders: [{ type: 'credit-card', amount: 2500 }],
      driverTippingCharge: 500,
    });
  });

  test('no tip replaces one that only the gateway’s page knew of', () => {
    const driverTippingChargeOption = [{ name: '20%', value: 20, isSelected: true }];
    const offering = { ...order, driverTippingChargeOption };
    // An order that offers tips gets an explicit 0, which clears the selected 20%. The order
    // without options below must lack the key altogether, although its tender still counts the tip
    // as 0.
    expect(getValidateOrderRequest(offering, card, noChoices, setting).driverTippingCharge).toBe(0);
    expect(getValidateOrderRequest(order, card, noChoices, setting)).not.toHaveProperty(
      'driverTippingCharge',
    );
  });

  test.each([
    ['delivery', 'Ring twice'],
    ['pickup', 'Extra napkins'],
    ['dine-in', undefined],
  ])('a %s takes only the note that was written for it: %s', (service, note) => {
    // Both notes are filled in at once, so a mix-up would show, and their stray spaces check that
    // they are trimmed.
    const choices = {
      ...noChoices,
      instruction: 'Ring twice ',
      pickupInstruction: ' Extra napkins',
    };
    // The service is read from the setting's basket, not from the order, so changing it here is
    // enough.
    const here = { ...setting, basket: { ...basket, service } };
    expect(getValidateOrderRequest(order, card, choices, here).instruction).toBe(note);
    // `handoverOf` always has an instruction, so dine-in gives an empty one where the validation
    // request leaves the key out.
    expect(handoverOf(order, choices, here).instruction).toBe(note ?? '');
  });

  test.each([
    [CURB_SIDE, 'AB1'],
    ['in-store', ''],
  ])('whoever comes to "%s" sends the plate "%s"', (collectionPoint, carNumber) => {
    // The plate is filled in for both points; it must be dropped when the customer then chooses
    // another point than the kerb.
    const choices = { ...noChoices, collectionPoint, carPlate: 'AB1' };
    const here = { ...setting, basket: { ...basket, service: 'pickup' } };
    expect(getValidateOrderRequest(order, card, choices, here).collectionPoint).toEqual({
      name: collectionPoint,
      carNumber,
    });
  });

  test('an order without payment names the tender of such orders', () => {
    // With no tip and no additional charge the amount is 0, and then the setting's tender type is
    // used whatever way of paying was given.
    const free = { ...order, total: 0, isOrderWithoutPayment: true };
    expect(getValidateOrderRequest(free, { tenderType: '' }, noChoices, setting).tenders).toEqual([
      { type: 'coupon', amount: 0 },
    ]);
  });

  // A line is sent only if it is a valid field and differs from the first address line. The word
  // "null" and a blank are refused as invalid, and a refused line leaves the key out.
  test.each([
    ['Unit 4', ['Unit 4']],
    ['12 City Walk', undefined],
    ['null', undefined],
    [' ', undefined],
  ])('the additional line "%s" is sent as %j', (additionalAddress, sent) => {
    expect(
      getValidateOrderRequest(order, card, noChoices, { ...setting, additionalAddress })
        .addressLines,
    ).toEqual(sent);
  });

  test('of a typed card, neither the number nor the code is sent', () => {
    const typed = {
      name: 'A',
      cardNum: '4111112222223456',
      month: '01',
      year: '2031',
      cvv: '987',
      cardType: 'visa',
    };
    const sent = JSON.stringify(
      getValidateOrderRequest(
        order,
        { tenderType: 'dgft-credit-card', card: typed },
        noChoices,
        setting,
      ),
    );
    // This matches the serialized text, so it also depends on `bin` following `lastFour` directly
    // in the payload.
    expect(sent).toContain('"lastFour":"3456","bin":"411111"');
    // The six middle digits stand for the whole number, since the first six and last four may be
    // sent. The quote after 987 matters: the customer's phone number also begins with 987 and is
    // rightly part of the request.
    expect(sent).not.toMatch(/222222|987"/);
  });
});

test('a creation carries the handover only where the basket asks, and marketing only when wanted', () => {
  const choices = { ...noChoices, subscribed: false, isContactless: true };
  const plain = getCreateOrderRequest(card, choices, setting);
  expect(plain).not.toHaveProperty('isContactless');
  expect(plain).not.toHaveProperty('marketingPreferences');
  expect(
    getCreateOrderRequest(card, choices, { ...setting, basket: { ...basket, displayFlag: true } })
      .isContactless,
  ).toBe(true);
});

test('what the checkout asks for is sent, whoever wants it', () => {
  const choices = { ...noChoices, isContactless: true, instruction: 'Ring', addressLine: 'Unit 7' };
  // The setting asks for the handover although the basket does not, and the address has a flat of
  // its own that the typed one must override.
  const asking = { ...setting, showDeliveryInstructionsAlways: true, additionalAddress: 'Unit 4' };
  expect(getCreateOrderRequest(card, choices, asking)).toMatchObject({
    isContactless: true,
    instruction: 'Ring',
    addressLines: ['Unit 7'],
  });
  expect(handoverOf(order, choices, asking).address2).toBe('Unit 7');
  expect(handoverOf(order, noChoices, asking).address2).toBe('Unit 4');
});

test.each([
  [{}, true],
  [{ id: 'another' }, false],
  [{ store: { storeId: 'another' } }, false],
  [{ total: 2100 }, false],
  [{ requestedDateTime: { isForNow: false, futureDateTime: 9 } }, false],
  [
    {
      deliveryAddress: {
        addressLines: ['', 'Another Street'],
        city: '',
        state: '',
        pinCode: '',
        country: '',
      },
    },
    false,
  ],
])('after the change %j an order is still its basket’s: %s', (change, isCurrent) => {
  // The tip is taken off before totals are compared: 2300 - 300 equals the basket's 2000. Without
  // that, each tipped order would look outdated.
  const tipped = { ...order, total: 2300, driverTippingCharge: 300 };
  expect(isOrderOf(tipped, 'b', { ...basket, ...change })).toBe(isCurrent);
});

test('an order to a neighbour known by name is not that of the basket', () => {
  // Coordinates and all other parts are equal, so the second line alone tells the two houses
  // apart.
  const to = (line: string) => ({
    ...{ addressLines: ['', line], city: '', state: '', pinCode: '', country: '' },
    location: { latitude: '-26.2', longitude: '28.05' },
  });
  const isOrderTo = (line: string) =>
    isOrderOf({ ...order, deliveryAddress: to(line) }, 'b', {
      ...basket,
      deliveryAddress: to('48 Mill Road'),
    });
  expect([isOrderTo('48 Mill Road'), isOrderTo('Rose Cottage, Mill Road')]).toEqual([true, false]);
});

test('a gift card that pays more asks for a new order, though the total is the same', () => {
  // The total stays at 2000, so the difference shows only because the card discount is a separate
  // entry in the compared terms.
  const dearer = { ...basket, paymentDiscountTotal: 8490 };
  expect(orderKeyOf(dearer)).not.toBe(orderKeyOf(basket));
  expect(isOrderOf({ ...order, paymentDiscountTotal: 6990 }, 'b', dearer)).toBe(false);
});

test('the same basket asks for no new order, however the service lists its dishes, choices and time', () => {
  const modifiers = ['cheese', 'salsa'].map((id) => ({ id, unitPrice: 0 }));
  const lines = ['bowl', 'tacos'].map((id) => ({
    ...{ id, quantity: 1, unitPrice: 2000 },
    item: { id, name: id, modGrps: [{ id: 'toppings', modifiers }] },
  }));
  // `toReversed` returns a copy, so `lines` keeps its order and the two listings really differ.
  const turned = lines.toReversed().map((line) => ({
    ...line,
    item: { ...line.item, modGrps: [{ id: 'toppings', modifiers: modifiers.toReversed() }] },
  }));
  const listed = (foodLines: typeof lines, futureDateTime: number) =>
    orderKeyOf({ ...basket, foodLines, requestedDateTime: { isForNow: true, futureDateTime } });
  expect(listed(turned, 1_900_000_000)).toBe(listed(lines, 0));
});

test('options that change places between two groups ask for a new order', () => {
  // The group ids follow the position, so swapping the sides moves each option into the other
  // group while the set of options stays the same.
  const withSides = (...sides: string[]) => ({
    ...basket,
    foodLines: [
      {
        ...{ id: 'l', quantity: 1, unitPrice: 2000 },
        item: {
          ...{ id: 'meal', name: 'meal' },
          modGrps: sides.map((id, place) => ({
            id: `side ${place}`,
            modifiers: [{ id, unitPrice: 0 }],
          })),
        },
      },
    ],
  });
  expect(orderKeyOf(withSides('fries', 'salad'))).not.toBe(orderKeyOf(withSides('salad', 'fries')));
});

test('a dish that is exchanged for another of the same price asks for a new order', () => {
  const withDish = (id: string) => ({
    ...basket,
    foodLines: [{ id: 'l', quantity: 1, unitPrice: 2000, item: { id, name: id } }],
  });
  expect(orderKeyOf(withDish('bowl'))).not.toBe(orderKeyOf(withDish('tacos')));
});

// The order of the checks decides: paying on arrival opens both ways even when only handing over
// is allowed. Couriers leave one way, unless the partner is the one that `createOptions` makes an
// exception for.
test.each([
  [{}, 2],
  [{ isHandItToMeOnly: true }, 1],
  [{ isHandItToMeOnly: true, offersPayOnArrival: true }, 2],
  [{ hasCouriers: true }, 1],
  [{ hasCouriers: true, deliveryPartner: 'uberdirect' }, 2],
])('with %j there are %d ways of handing over', (terms, count) => {
  expect(
    createOptions({
      offersPayOnArrival: false,
      isHandItToMeOnly: false,
      hasCouriers: false,
      ...terms,
    }),
  ).toHaveLength(count);
});

const contactRules = { phoneNumberLength: 10 };

// "A" has only allowed characters but is shorter than two, and so gets the message of an empty
// name. Characters are checked before length.
test.each([
  ['A', 'emptyFullNameErrMsg'],
  ['  ', 'emptyFullNameErrMsg'],
  ['Al', ''],
  ['Al2', 'invalidCharactersErrMsg'],
])('the name "%s": %s', (fullName, problem) => {
  expect(
    contactProblems({ fullName, phoneNumber: '', emailId: '' }, {}, contactRules).fullName,
  ).toBe(problem);
});

test('people can order under their own name and address, whatever the expressions say', () => {
  // Name and email would fail the expressions and pass only because they equal the profile's. The
  // phone number has no such exemption and passes by itself in both calls.
  const own = { fullName: "S. D'Souza", phoneNumber: '2212345678', emailId: 's+vyn@example.com' };
  expect(Object.values(contactProblems(own, own, contactRules)).join('')).toBe('');
  expect(contactProblems(own, {}, contactRules)).toMatchObject({
    fullName: 'invalidCharactersErrMsg',
    phoneNumber: '',
    emailId: 'invalidEmailErrMsg',
  });
  // Half a number from abroad is as long.
  const abroad = { ...own, phoneNumber: '0066812345' };
  expect(contactProblems(abroad, {}, contactRules).phoneNumber).toBe('invalidPhoneNumberErrMsg');
});

// Names are compared without regard to case or extra spaces, and a match returns the profile's
// spelling. Any other name is not split, so the last name stays empty.
test.each([
  ['ASHA RAO', 'Asha', 'Rao'],
  ['Ravi Rao', 'Ravi Rao', ''],
])('"%s" orders as "%s" "%s"', (fullName, firstName, lastName) => {
  expect(personOf({ fullName, phoneNumber: '', emailId: '' }, member)).toMatchObject({
    firstName,
    lastName,
  });
});

// The first customer has the full name in `firstName` alone, which still matches the member, whose
// current number then beats the order's. The friend keeps their own number and borrows only the
// missing email.
test.each([
  ['the member, who has a new number', { firstName: 'ASHA RAO ', phoneNumber: '1' }, member],
  ['nobody', { phoneNumber: '1' }, member],
  [
    'a friend',
    { firstName: 'Ravi', phoneNumber: '1' },
    { firstName: 'Ravi', lastName: '', email: member.email, phoneNumber: '1' },
  ],
])('an order that names %s is repeated for the right person', (_, customer, person) => {
  expect(ordererOf({ customer: { id: 'c', ...customer } }, member)).toEqual(person);
});

test('the past order tells what a profile lacks', () => {
  const customer = { id: 'c', ...member };
  expect(ordererOf({ customer }, { ...member, phoneNumber: '' })).toEqual(member);
});

test('a guest is complete with good values and, where it is asked, a proved phone', () => {
  const name: GuestField = { name: 'firstName', type: 'input', required: true };
  const phone: GuestField = {
    name: 'phoneNumber',
    type: 'input',
    dataType: 'tel',
    pattern: '^0\\d+$',
  };
  const values = { firstName: 'Sam', phoneNumber: '082' };
  // Restricted words are compared with the whole value, ignoring case: "sa" does not block "Sam",
  // but "SAM" does.
  expect(guestOf([name, phone], values, false, ['sa'])).toMatchObject(values);
  expect(guestOf([name, phone], values, false, ['SAM'])).toBeUndefined();
  expect(guestOf([name, phone], { ...values, phoneNumber: '82' }, false, [])).toBeUndefined();
  // Button text on the phone field is what demands a proved number.
  expect(guestOf([name, { ...phone, buttonText: 'Send' }], values, false, [])).toBeUndefined();
  // Without a phone field there is no guest, even if a phone counts as verified.
  expect(guestOf([name], values, true, [])).toBeUndefined();
  // The mask has room for two digits and three were typed, so the number is too long although it
  // fits the pattern.
  expect(guestOf([name, { ...phone, phoneNumberMask: '[00]' }], values, false, [])).toBeUndefined();
});

test.each([
  ['nothing asked', {}, {}, true],
  ['no table', {}, { asksTable: true, tableNumber: null }, false],
  ['a table that no store has', {}, { asksTable: true, tableNumber: '51' }, false],
  ['a table', {}, { asksTable: true, tableNumber: '12' }, true],
  ['no collection point', {}, { asksPoint: true }, false],
  ['the kerb without a plate', { collectionPoint: CURB_SIDE }, { asksPoint: true }, false],
  ['the kerb with one', { collectionPoint: CURB_SIDE, carPlate: 'AB1' }, { asksPoint: true }, true],
])('whether paying may begin: %s', (_, chosen, asked, expected) => {
  // Both questions are off by default, so each row turns on only the one it is about.
  const questions = { asksPoint: false, asksTable: false, ...asked };
  expect(isSettled({ ...noChoices, ...chosen }, questions)).toBe(expected);
});
