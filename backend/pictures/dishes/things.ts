import { bowlOf, WHITE } from './bowls';
import * as everyday from './everyday';
import { crispLeg, pancakeStack, roastLeg } from './fried';

/**
 * What dishes, options and scenes name in place of a serving, drawn as large as the dishes. The set
 * of `emoji.ts` has the others.
 */
export const things: Record<string, string> = {
  'french-fries': everyday.chipsInBox,
  'cup-with-straw': everyday.paperCup,
  'juice-box': everyday.juiceCarton,
  coffee: everyday.coffee,
  tea: everyday.greenTea,
  pancakes: pancakeStack,
  croissant: everyday.croissant,
  sandwich: everyday.toastie,
  'rice-ball': everyday.riceBalls,
  salad: bowlOf(WHITE)(['lettuce', 'avocado', 'lemon']),
  spaghetti: bowlOf('#4C7BE8')(['noodles', 'tomato', 'cheese']),
  falafel: everyday.falafelBites,
  corn: everyday.corn,
  'soft-ice-cream': everyday.softServe,
  cookie: everyday.cookie,
  'slice-of-cake': everyday.berryCake,
  custard: everyday.custard,
  'chicken-leg': roastLeg,
  'crisp-leg': crispLeg,
};
