import { bowlOf, dumplings, hollowLoaf, soup, WHITE } from './bowls';
import { bagel, burger, doubleBurger, miniBurger } from './burgers';
import { cocoa, fruitCup, glass, latte, loadedWaffle, shavedIce, sundae } from './drinks';
import { pizza } from './pizza';
import * as plates from './plates';
import type { Draw } from './strewn';

/** How a dish is served. Each draws what the dish is made of. */
export const servings = {
  burger,
  'double-burger': doubleBurger,
  'mini-burger': miniBurger,
  'filled-bagel': bagel,
  'whole-pizza': pizza,
  bowl: bowlOf('#EE3A56'),
  'blue-bowl': bowlOf('#4C7BE8'),
  'white-bowl': bowlOf(WHITE),
  'leaf-bowl': bowlOf('#4FAE6A'),
  'soup-bowl': soup,
  dumplings,
  'hollow-loaf': hollowLoaf,
  plate: plates.plate,
  'rice-plate': plates.onRice,
  platter: plates.platter,
  'pie-and-mash': plates.pieAndMash,
  wrap: plates.wrap,
  'hot-wrap': plates.hotWrap,
  'green-wrap': plates.greenWrap,
  'blue-wrap': plates.blueWrap,
  tacos: plates.tacos,
  'toasted-bread': plates.toastedBread,
  'hash-browns': plates.hashBrowns,
  'glazed-ring': plates.glazedRing,
  'burger-and-sides': plates.burgerMeal,
  'plate-and-sides': plates.plateMeal,
  'wrap-and-sides': plates.wrapMeal,
  'tacos-and-sides': plates.tacoMeal,
  glass,
  'latte-cup': latte,
  'cocoa-cup': cocoa,
  sundae,
  'shaved-ice-cup': shavedIce,
  'fruit-cup': fruitCup,
  'bento-box': plates.bento,
  'loaded-waffle': loadedWaffle,
  'pie-slice': plates.pieSlice,
  'paper-bag': plates.paperBag,
} satisfies Record<string, Draw>;
