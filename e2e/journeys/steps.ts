/*
 * Turns a journey from the table into the ordered list of steps that a customer plays, from the
 * home screen through ordering, paying and the history to the side changes. A step offers moves
 * and tells by the screen when it is done. Several steps include the moves of earlier ones, so a
 * customer who is thrown back can find the way again. `watch` collects the amounts shown in the
 * customer's notes, which last across steps, and `audit` hands the customer to the checks against
 * the back end.
 */
import assert from 'node:assert/strict';

import { giftCardsOf } from '../../backend/giftCards/ledger';
import { sampleEmail, samplePassword } from '../../backend/identity/members';
import {
  acceptOrders,
  auditBasket,
  auditBasketAgain,
  auditOrder,
  auditWish,
  handOver,
  paidOrders,
} from './books';
import type { Customer, Step } from './customer';
import { settle } from './matters';
import { type Move, tab } from './moves';
import type { Screen } from './screen';
import { type Journey, MEAL, OPTION, QUANTITY } from './table';

/**
 * Keyed by the journey's service, so that a button is found by its label, whichever of these
 * wordings the app shows.
 */
export const serviceNames = {
  pickup: /Pick|Takeaway|持ち帰り|受け取り|รับ(ที่ร้าน|เอง)/i,
  delivery: /Deliver|デリバリー|お届け|เดลิเวอรี|จัดส่ง/i,
  'dine-in': /Eat|Dine|店内|ทานที่ร้าน/i,
};

const on = (id: string) => (screen: Screen) => screen.has(id);
/**
 * The cart's tab may carry a number before its label, so "3Cart" fits as well as "Cart".
 */
export const tabs = {
  menu: tab('Menu', /^(Menu|メニュー|เมนู)$/),
  /** Japan's menu tab is for orders that customers collect, and this one for deliveries. */
  delivery: tab('Delivery', /^配達$/),
  cart: tab('Cart', /^\d*(Cart|カート|ตะกร้า)$/),
  account: tab('Account', /^(Account|アカウント|マイページ|บัญชี)$/),
  more: tab('More', /^(More|その他|เพิ่มเติม)$/),
};

/**
 * A field that already holds its text is no longer a move, so the list runs on from the email to
 * the password and then to the button. Buttons without a test id or name share the id `button`,
 * hence the condition that a password field is shown.
 */
const signingIn = ({ tenant }: Journey): Move[] => [
  { id: 'a', text: 'I have an account', name: 'I have an account' },
  { id: 'email', types: sampleEmail(tenant) },
  { id: 'password', types: samplePassword },
  { id: 'button', when: on('password'), text: /^(Sign in|ログイン|เข้าสู่ระบบ)$/, name: 'sign in' },
];

/** The schedule screen, when an order begins and when it is ordered again. */
function choosingTime({ isScheduled }: Journey): Move[] {
  // These moves open the schedule afresh, so what was picked before them no longer counts.
  const opensAnew = ['btn-orderNow', 'btn-suggestionDescription', 'reload'];
  // True if `name` was not pressed since the schedule last opened. With neither in `made` it
  // compares -1 <= -1, so true. After `btn-orderNow, slot` it is 1 <= 0, so false, and a following
  // `reload` makes it 1 <= 2, true again.
  const lacks = (name: string) => (_: Screen, made: string[]) =>
    made.lastIndexOf(name) <= made.findLastIndex((move) => opensAnew.includes(move));
  // Takes the second date and the fourth slot from the end. With fewer than four slots on show
  // there is none to press. Only a slot picked since the last opening allows the confirmation.
  const later: Move[] = [
    { id: 'btn-renderDate', at: 1 },
    { id: /^btn-render(Time|OrderCapacity)$/, at: -4, name: 'slot' },
    { id: 'btn-scheduledDate', when: lacks('btn-renderDate') },
    { id: 'btn-scheduledTime', when: lacks('slot') },
    { id: 'btn-dispositionTimeChange', when: lacks('slot') },
    { id: 'btn-dispositionConfirm', when: (...seen) => !lacks('slot')(...seen) },
  ];
  return isScheduled ? later : [{ id: 'btn-dispositionConfirm' }];
}

/**
 * Has no moves of its own, so the customer only waits here, apart from interruptions and ways
 * back.
 */
const start: Step = {
  name: 'start',
  moves: [],
  isDone: (screen) => screen.has('list-home') && !screen.has('home-loading'),
};

/**
 * Later screens come first. An empty `text` limits typing to an empty field, so a house number or
 * place that is already filled in stays.
 */
const findStore = (journey: Journey): Step => ({
  name: 'store',
  moves: [
    ...choosingTime(journey),
    { id: 'txt-houseNumber', text: '', types: '17' },
    { id: /^btn-confirm(Location)?$/, name: 'confirm address' },
    { id: 'btn-orderNow' },
    { id: 'btn-suggestionDescription' },
    { id: 'inputfield', text: '', types: journey.place },
    { id: 'btn-dispositionType', text: serviceNames[journey.service] },
    { id: `btn-homeOrderType-${journey.service}` },
    { id: 'btn-startYourOrder' },
    { ...tabs.menu, when: ({ path }) => path !== '/menu' },
  ],
  isDone: (screen) =>
    screen.has({ id: /^card-/, within: 'list-menu' }) && screen.has('btn-changeButton'),
  audit: (customer) => auditWish(customer, journey),
});

const holdsFood = (screen: Screen) => screen.has('btn-goToCart') || screen.has('cart-line');

export const buildProduct = (journey: Journey): Step => {
  // The option may show as a row or as a tile, so both are looked for, and either one can count as
  // chosen.
  const [row, tile] = [{ within: `option-${OPTION}` }, { id: `touchable-${OPTION}` }];
  const isChosen = (screen: Screen) =>
    [...screen.all(row), ...screen.all(tile)].some(({ isOn }) => isOn);
  return {
    name: 'product',
    moves: [
      {
        id: 'btn-pdpAddToOrder',
        at: -1,
        // Closing the add-ons is recorded in `made` by its id. From then on the product is not
        // added again in this step, since the audit is given a count of 1.
        when: (screen, made) => isChosen(screen) && !made.includes('btn-addonsClose'),
      },
      { id: 'btn-itemModifierName', ...row, when: (screen) => !isChosen(screen) },
      { ...tile, chooses: true },
      { id: 'touchable-G-5', chooses: true },
      { id: 'btn-plpAddToCart', within: `card-${MEAL}` },
      { id: 'card', within: `card-${MEAL}` },
      { id: 'btn-tabItemCategoryName', text: /^(Meals|セット|ชุด)/, chooses: true },
      ...findStore(journey).moves,
    ],
    // Without the second condition, food from an earlier press would end the step with the product
    // still open.
    isDone: (screen) => holdsFood(screen) && !screen.has('btn-pdpAddToOrder'),
    audit: (customer) => auditBasket(customer, journey, 1),
    watch: (screen, { notes: { amounts } }) => {
      // A price shown before the option is chosen is not noted. `??` keeps the last amount when
      // the button is not on the screen.
      if (isChosen(screen))
        amounts.product = screen.amount('txt-pdpButtonPrice') ?? amounts.product;
    },
  };
};

const toCart: Move[] = [{ id: 'btn-goToCart', at: -1 }, tabs.cart];
const quantity = { id: 'txt-cartItemQuantity', within: 'cart-line' };

/**
 * Keeps the last amounts seen, since later screens may not show them. `amount` drops everything
 * but digits, so "$12.50" becomes 1250 and "¥1,200" becomes 1200.
 */
function noteCart(screen: Screen, { notes: { amounts } }: Customer) {
  amounts.line = screen.amount('txt-cartItemPrice') ?? amounts.line;
  amounts.cart = screen.amount('txt-cartTotal') ?? amounts.cart;
}

/**
 * Zero also stands for a screen without a cart line, so with a QUANTITY above zero `changeCart` is
 * not done there.
 */
const countOf = (screen: Screen) => screen.amount(quantity) ?? 0;
/**
 * The index is shared, so that the second tile is both the one pressed and the one that `hasGiven`
 * tests.
 */
const tile = { id: 'btn-donationTile', at: 1 };
const hasGiven = (screen: Screen) => screen.all(tile).at(tile.at)?.isOn ?? false;
/**
 * The id of the field, not a coupon's code.
 */
const code = 'txt-enteredCouponCode';

/** The field for codes closes when the cart has accepted one. */
const extras = ({ code: types, donates }: Journey): Move[] => [
  ...(types
    ? [
        { id: 'btn-applyCoupon', when: (screen: Screen) => screen.text(code) !== '' },
        { id: code, types },
        { id: 'btn-couponCode', when: (screen: Screen) => !screen.has('btn-removePromo') },
      ]
    : []),
  ...(donates ? [{ ...tile, when: (screen: Screen) => !hasGiven(screen) }] : []),
];

/**
 * These moves can't put food into an empty cart, so `buildProduct` must come first.
 */
const changeCart = (journey: Journey): Step => ({
  name: 'cart',
  moves: [
    // Each press counts, even the second one of a double tap, so this corrects the number.
    { id: 'btn-cartItemDecrease', when: (screen) => countOf(screen) > QUANTITY },
    { id: 'btn-cartItemIncrease', when: (screen) => countOf(screen) < QUANTITY },
    ...extras(journey),
    ...toCart,
  ],
  isDone: (screen) =>
    countOf(screen) === QUANTITY &&
    (!journey.donates || hasGiven(screen)) &&
    (!journey.code || (screen.has('btn-removePromo') && !screen.has(code))),
  watch: noteCart,
  audit: (customer) => auditBasket(customer, journey, QUANTITY),
});

/**
 * The receipt uses the same id for its total, and `within` narrows this one to the order summary.
 */
const checkoutTotal = { id: 'txt-checkoutTotalValue', within: 'view-orderSummary' };
const asksToSignIn = { id: 'btn-signIn', within: 'view-checkout' };

const checkOut = (journey: Journey): Step => ({
  name: 'checkout',
  moves: [
    ...(journey.guestPhone ? [] : [...signingIn(journey), asksToSignIn]),
    { id: 'btn-cartCheckout' },
    ...toCart,
  ],
  // Guests are done as soon as the total shows, even if the checkout still offers to sign in. For
  // members that offer must be gone.
  isDone: (screen) =>
    screen.has(checkoutTotal) && (Boolean(journey.guestPhone) || !screen.has(asksToSignIn)),
  watch: (screen, customer) => {
    noteCart(screen, customer);
    const { amounts } = customer.notes;
    amounts.checkout = screen.amount(checkoutTotal) ?? amounts.checkout;
  },
  audit: (customer) => auditBasket(customer, journey, QUANTITY),
});

/**
 * Filled fields drop out of the list, so the customer works down to the submit button. Spaces are
 * ignored in that comparison, so a phone number that the field groups is not typed again.
 */
const fillingIn = ({ guestPhone }: Journey): Move[] => [
  { id: 'btn-continueAsGuest' },
  { id: 'input-fullName', types: 'Sam Reed' },
  { id: 'input-firstName', types: 'Sam' },
  { id: 'input-lastName', types: 'Reed' },
  { id: /^input-email/, types: 'sam@example.com' },
  { id: 'input-phoneNumber', types: guestPhone },
  { id: 'checkbox', within: 'box-termsAndConditions', chooses: true },
  { id: 'submit_button_text' },
  { id: 'otp-text-input', types: '1234' },
  { id: 'btn-sendCode' },
];

const orderPage = /^(txt-pickupOrderId|btn-pickupOrderDetails|btn-toggleDeliveryorderDetails)$/;
const showsOrder = (screen: Screen) => screen.has({ id: orderPage });

export const toOrder: Move[] = [{ id: /^btn-(trackOrder|unsettledOrder)/ }];

/**
 * Approval and payment stand before the checkout's moves, so those are used only when payment
 * can't go on, for instance after the customer was led back to the cart.
 */
export const pay = (journey: Journey): Step => ({
  name: 'pay',
  moves: [
    ...(journey.guestPhone ? fillingIn(journey) : []),
    { id: 'tableNumberInput', types: '12' },
    { id: 'btn-driverTip', text: /Not now/, chooses: true },
    { id: /^(approve|pass)$/, name: 'approve' },
    ...(journey.tender ? [{ ...journey.tender, chooses: true }] : []),
    { id: 'btn-confirmTender' },
    { id: 'btn-placeOrder' },
    { id: 'btn-payNow' },
    { id: 'btn-addPaymentMethod' },
    ...checkOut(journey).moves,
    ...toOrder,
  ],
  isDone: showsOrder,
  audit: (customer) => auditOrder(customer, journey),
  watch: (screen, { notes: { amounts }, visit }) => {
    // Runs at each look, so it is repeated for as long as the step lasts.
    acceptOrders(visit.server);
    // Unlike `noteCart`, this leaves the line's price as it was noted before.
    amounts.cart = screen.amount('txt-cartTotal') ?? amounts.cart;
    amounts.checkout = screen.amount(checkoutTotal) ?? amounts.checkout;
    amounts.sheet = screen.amount('amount') ?? amounts.sheet;
    // Checked at every look and not only at the end, so an order page that shows before any order
    // is paid fails at once.
    if (showsOrder(screen))
      assert.ok(paidOrders(visit.server).length, 'An unpaid order is shown as paid');
  },
});

/**
 * The ids alone are not enough: only a label about signing in or an account makes the button an
 * offer.
 */
const offersAccount = { id: /^btn-(signAndSaveOrder|saveToFavourite)$/, text: /sign|account/i };

/** Guests have no history. The order's page offers an account, which then owns the order. */
const claimOrder = (journey: Journey): Step => ({
  name: 'account',
  moves: [...signingIn(journey), { ...offersAccount, name: 'create account' }, ...toOrder],
  isDone: (screen) => showsOrder(screen) && !screen.has(offersAccount),
  audit: (customer) => auditOrder(customer, journey),
});

const follow = (journey: Journey): Step => ({
  name: 'follow',
  moves: [
    { id: 'btn-modalSubmit', name: 'I am here' },
    { id: 'btn-checkOrderStatus' },
    { id: 'btn-checkInTAOrder' },
    { id: 'button', text: /Pick up at the counter|カウンター/, name: 'counter' },
    ...toOrder,
  ],
  isDone: (screen) => screen.has({ text: journey.handOver }),
  audit: (customer) => auditOrder(customer, journey),
  // The server is driven from here whenever no move is possible. A true result keeps the customer
  // waiting, until SPINNER_MILLIS have passed without a change.
  meanwhile: (_, { visit }) => handOver(visit.server),
});

const RECEIPT = '/ModalOrderReceipt';
const receiptTotal = { id: 'txt-checkoutTotalValue' };
export const historyCard = 'btn-arrowAccordian';
/**
 * An open card counts as chosen, so it is not pressed again, which would close it. The account tab
 * is left alone once it is in `made`, and then the More tab gets its turn.
 */
export const toHistory: Move[] = [
  { id: historyCard, chooses: true },
  { text: /^(Order history|注文履歴|ประวัติการสั่งซื้อ)$/, id: /^(button|btn-)/, name: 'history' },
  {
    id: /^btn-(headerCloseToHome.*|close)$/,
    name: 'close',
    // Limited to the order's own pages. The receipt's path does not match, so the receipt is not
    // closed while its total is still to come.
    when: ({ path }) => /Summary|Tracking/.test(path),
  },
  { ...tabs.account, when: (_, made) => !made.includes('Account') },
  tabs.more,
];

const findInHistory = (journey: Journey): Step => ({
  name: 'history',
  moves: [{ id: 'btn-viewReceipt' }, ...toHistory],
  // The path is checked too, because the checkout's total has the same id.
  isDone: (screen) => screen.path === RECEIPT && screen.has(receiptTotal),
  watch: (screen, { notes: { amounts } }) => {
    // Set without `??`, so it is undefined on screens without the total. `isDone` needs that
    // total, so the audit follows a look that showed it.
    amounts.receipt = screen.amount(receiptTotal);
  },
  audit: (customer) => auditOrder(customer, journey),
});

/**
 * May start on the receipt, which `toHistory` does not close, so it brings its own move for that.
 */
const orderAgain = (journey: Journey): Step => ({
  name: 'again',
  moves: [
    { id: 'btn-dispositionConfirm' },
    { id: 'btn-close', when: ({ path }) => path === RECEIPT, name: 'close' },
    { id: 'btn-keepShopping' },
    { id: 'btn-goToCart' },
    { id: /^btn-(reorder|favOrderAgain)$/ },
    ...toHistory,
  ],
  isDone: (screen) => screen.has('cart-line'),
  audit: (customer) => {
    // The paid order is checked once more, as ordering again must not change it.
    auditOrder(customer, journey);
    auditBasketAgain(customer, journey);
  },
});

/**
 * Also the mark by which the audit finds the card, in its note.
 */
const FRIEND = 'friend@example.com';

/** Only one country also buys a gift card, because the requests are the same everywhere. */
const buyGift = (journey: Journey): Step => ({
  name: 'gift',
  moves: [
    { id: /^(approve|pass)$/, name: 'approve' },
    { id: 'btn-askAgain' },
    { id: 'btn-continuePayment' },
    { id: 'btn-giftAmount', chooses: true },
    { id: 'input-RecipientEmail', types: FRIEND },
    { id: 'input-BuyerName', types: 'Asha Rao' },
    { id: 'input-BuyerEmail', types: sampleEmail(journey.tenant) },
    { id: 'input', within: 'input-BuyerMobileNumber', types: '9876543210' },
    { text: /^Gift cards/, id: /^(button|btn-)/, name: 'gift cards' },
    tabs.more,
  ],
  isDone: (screen) => screen.has({ text: 'Buy another' }),
  audit: ({ visit }) => {
    const bought = giftCardsOf(visit.server, journey.tenant).filter(({ note }) =>
      note.includes(FRIEND),
    );
    // None would mean that the purchase was lost, and two that a repeated press bought another.
    assert.equal(bought.length, 1, `${bought.length} gift cards are bought`);
  },
});

/**
 * The order matters. The cart and checkout need the food that `buildProduct` adds, and a guest
 * claims the order before looking for it in the history. The side changes come last, in the order
 * in which the journey names them.
 */
export const stepsOf = (journey: Journey): Step[] => [
  start,
  findStore(journey),
  buildProduct(journey),
  changeCart(journey),
  checkOut(journey),
  pay(journey),
  ...(journey.guestPhone ? [claimOrder(journey)] : []),
  follow(journey),
  findInHistory(journey),
  orderAgain(journey),
  ...(journey.buysGift ? [buyGift(journey)] : []),
  ...settle(journey),
];
