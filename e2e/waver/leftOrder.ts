import type { Screen, Thing } from '../journeys/screen';
import { CONFIRMS, Difference } from './mind';
import { changedOn, isSame, nameOfDish, read, tellsLoss, tellsPrice, TIME_PAGE } from './order';
import { cravings, foodOf, type KeptBasket } from './world';

/** What customers press who go on to pay what they left. Whatever else they press may change its price. */
const GOES_ON =
  /^btn-(cartCheckout|placeOrder|payNow|addPaymentMethod|tabIcon|goToCart|restart|close|goBack|header.*|.*Close|modalCancel|signIn)$/;
/** After these presses fewer dishes in the cart are no surprise. */
const TAKES_AWAY =
  /^btn-(cart(ItemDecrease|Remove|Edit)|decraseQuantity|reorder|favOrderAgain|modalSubmit|accountUserStatus|confirmSignOut)$/;

/** An order whose customer has put the phone aside. They find it again, or are told what has changed. */
export class LeftOrder {
  private food: string[];
  private total?: string;
  private readonly path: string;
  private told = '';

  /**
   * @param mayHoldMore another phone has added dishes, which this one may not know
   * @param owesTime the order's time has passed, and nobody has asked the customer for another one
   */
  constructor(
    basket: KeptBasket | undefined,
    screen: Screen,
    mayHoldMore: boolean,
    private owesTime: boolean,
  ) {
    const all = basket ? foodOf(basket) : [];
    const food = mayHoldMore ? all.filter((id) => !cravings.includes(id)) : all;
    const lines = basket?.lines.filter(({ itemId }) => food.includes(itemId)) ?? [];
    this.food = lines.map(({ unit }) => nameOfDish(unit));
    this.path = screen.path;
    this.total = totalOn(screen);
  }

  press({ id }: Thing, screen: Screen): void {
    if (TAKES_AWAY.test(id)) this.food = [];
    const total = totalOn(screen);
    if (this.total && total && CONFIRMS.test(id) && screen.path === this.path) {
      this.listen(screen);
      if (amountOf(total) > amountOf(this.total) && !tellsPrice(this.told))
        throw new Difference('price', this.total, total, 'after a pause, without a word, it was');
    }
    if (!GOES_ON.test(id)) this.total = undefined;
  }

  /** Called for each screen that no longer changes. */
  watch(screen: Screen): void {
    if (this.food.length === 0 || !screen.has('cart-line')) return;
    const names = screen.all({ id: 'txt-cartProductName', within: 'cart-line' });
    const gone = this.food.find(
      (dish) => !this.told.includes(dish) && !names.some(({ text }) => isSame('lines', text, dish)),
    );
    if (gone)
      throw new Difference(
        'food',
        gone,
        names.map(({ text }) => text).join(),
        'after a pause, without a word, the cart held',
      );
    this.food = [];
  }

  /** Called when the order is paid. */
  audit(): void {
    if (this.owesTime)
      throw new Difference(
        'time',
        'one that has passed',
        'another',
        'after a pause, without a word, it was',
      );
  }

  listen(screen: Screen): void {
    if (screen.path === TIME_PAGE || screen.has('txt-rescheduleMsg')) this.owesTime = false;
    if (changedOn(screen).includes('time')) this.owesTime = false;
    const said = screen.all({ id: /^txt-(newPrice|inlineAlert|errorDescription)$/ });
    for (const { text } of said) if (!this.told.includes(text)) this.told += ` ${text}`;
    // They look at what is left.
    if (tellsLoss(this.told)) [this.food, this.total] = [[], undefined];
  }
}

const amountOf = (text: string) => Number(text.replace(/\D/g, ''));

const totalOn = (screen: Screen): string | undefined =>
  read(screen).total ?? screen.all('txt-cartTotal')[0]?.text;
