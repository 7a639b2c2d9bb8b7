import type { TenantCode } from '../../../shared/tenants';
import { texts } from '../../authoring';
import type { Slide } from './slides';

/** The campaigns of each country, in its languages. The menu or a deal has what they promise. */
export const campaigns: Record<TenantCode, Slide[]> = {
  au: [
    {
      picture: 'burger-night',
      headline: 'Hungry right now?',
      subHeadline: 'Hot off the grill, day and night',
      link: '/menu/burgers',
    },
    {
      picture: 'family-feast',
      headline: 'Footy tonight',
      subHeadline: 'One feast, four happy fans',
      link: '/menu?ordertype=event',
      fields: { noteLine: 'Event orders are collected at selected stores.' },
      background: 'Dark',
    },
    {
      picture: 'breakfast',
      headline: 'Brekkie is on',
      subHeadline: 'Pancakes until 11',
      link: '/menu/breakfast',
      background: 'Dark',
    },
  ],
  in: [
    {
      picture: 'curry-lunch',
      headline: 'New masala bowls',
      subHeadline: 'Slow-cooked, served fast',
      link: '/menu/bowls',
      background: 'Dark',
    },
    {
      picture: 'green-bowl',
      headline: 'All veg, all flavour',
      subHeadline: 'From our vegetarian kitchen',
      link: '/menu/wraps/garden-wrap',
      background: 'Dark',
    },
    {
      picture: 'drinks',
      headline: 'Beat the heat',
      subHeadline: 'Mango coolers over ice',
      link: '',
      fields: { name: 'Drinks' },
      background: 'Dark',
    },
  ],
  za: [
    {
      picture: 'crispy-chicken',
      headline: 'Peri-peri is back',
      subHeadline: 'Crisp outside, fire inside',
      link: '/menu/chicken',
    },
    {
      picture: 'family-feast',
      headline: 'Sunday with the family',
      subHeadline: 'One platter, plenty of sides',
      background: 'Dark',
    },
    {
      picture: 'rewards',
      headline: 'Missions of the month',
      subHeadline: 'Order, tick off, win',
      link: '/promos-rewards',
    },
  ],
  ca: [
    {
      picture: 'breakfast',
      headline: texts('Warm up your morning', 'Réchauffez votre matin'),
      subHeadline: texts('Pancakes with real maple syrup', 'Crêpes au vrai sirop d’érable'),
      link: '/menu/breakfast',
      background: 'Dark',
    },
    {
      picture: 'burger-meal',
      headline: texts('The big one', 'Le grand format'),
      subHeadline: texts('Burger, fries and a drink', 'Burger, frites et boisson'),
      link: '/menu/meals/i-120-1',
    },
    {
      picture: 'delivery',
      headline: texts('Snowed in?', 'Bloqué par la neige?'),
      subHeadline: texts('Free delivery is in our offers', 'Livraison gratuite dans nos offres'),
      link: '/promos-rewards',
      background: 'Dark',
    },
  ],
  jp: [
    {
      picture: 'bento-lunch',
      headline: texts('Lunch, sorted', undefined, '平日限定ランチ'),
      subHeadline: texts('The bento of the season', undefined, '季節のごちそう弁当'),
      fields: { externalUrl: '/about-us' },
      background: 'Dark',
    },
    {
      picture: 'crispy-chicken',
      headline: texts('Crisp and hot', undefined, 'ザクザク、ジューシー'),
      subHeadline: texts('Chicken fresh from the fryer', undefined, '揚げたてチキンをどうぞ'),
    },
    {
      picture: 'dessert',
      headline: texts('A sweet ending', undefined, '食後のおたのしみ'),
      subHeadline: texts('Soft ice cream is back', undefined, 'ソフトクリーム再登場'),
      link: '/menu/sweets',
      background: 'Dark',
    },
  ],
  th: [
    {
      picture: 'noodle-lunch',
      headline: texts('Hot, sour, now', undefined, undefined, 'เผ็ดร้อนถึงใจ'),
      subHeadline: texts(
        'Noodles the way you like them',
        undefined,
        undefined,
        'เส้นเหนียวนุ่ม ปรุงสดทุกชาม',
      ),
    },
    {
      picture: 'crispy-chicken',
      headline: texts('Crispier than ever', undefined, undefined, 'กรอบกว่าที่เคย'),
      subHeadline: texts('Chicken with Thai herbs', undefined, undefined, 'ไก่กรอบสมุนไพรไทย'),
      link: '/menu/chicken',
    },
    {
      picture: 'drinks',
      headline: texts('Cool down', undefined, undefined, 'ดับร้อน'),
      subHeadline: texts('Mango and lemon over ice', undefined, undefined, 'มะม่วงและมะนาว เย็นชื่นใจ'),
      background: 'Dark',
    },
  ],
};
