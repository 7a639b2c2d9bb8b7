import type { FastifyInstance } from 'fastify';

import { texts, type Texts } from '../cms/authoring';
import { Refusal } from '../shared/errors';
import { html, Html } from '../shared/page';
import { allOrders, type KeptOrder } from './book';
import { currentStep } from './life';
import { shareOfRide } from './record';

const REFRESH_SECONDS = 3;

/** In place: a page that loads itself again throws a screen reader back to its top. */
const refreshScript = `<script>
  setInterval(async () => {
    const text = await fetch(location.href).then((reply) => reply.text()).catch(() => '');
    const { title, body } = new DOMParser().parseFromString(text, 'text/html');
    if (title === document.title) document.body.replaceWith(body);
  }, ${REFRESH_SECONDS * 1000});
</script>`;

const onItsWay = texts(
  'Your order is on its way',
  'Votre commande est en route',
  'お届けに向かっています',
  'คำสั่งซื้อของคุณกำลังเดินทาง',
);

const headlines: Record<string, Texts | undefined> = {
  created: texts(
    'Looking for a rider',
    'Nous cherchons un livreur',
    '配達員を探しています',
    'กำลังหาคนขับ',
  ),
  unassigned: texts(
    'Looking for another rider',
    'Nous cherchons un autre livreur',
    '別の配達員を探しています',
    'กำลังหาคนขับคนใหม่',
  ),
  assigned: texts(
    'A rider has taken your order',
    'Un livreur a accepté votre commande',
    '配達員が決まりました',
    'คนขับรับคำสั่งซื้อแล้ว',
  ),
  dasherEnroute: texts(
    'Your rider is heading to the restaurant',
    'Votre livreur se rend au restaurant',
    '配達員が店舗に向かっています',
    'คนขับกำลังไปที่ร้าน',
  ),
  pickedUp: texts(
    'Your rider is at the restaurant',
    'Votre livreur est au restaurant',
    '配達員が店舗に到着しました',
    'คนขับถึงร้านแล้ว',
  ),
  outForDelivery: onItsWay,
  dasherEnrouteToDropOff: onItsWay,
  undelivered: texts(
    'Your rider could not find you, and is trying again',
    'Votre livreur ne vous a pas trouvé et réessaie',
    'お届け先が見つからず、もう一度向かっています',
    'คนขับหาคุณไม่พบ และกำลังลองอีกครั้ง',
  ),
  arrived: texts(
    'Your rider is at the door',
    'Votre livreur est à la porte',
    '配達員が到着しました',
    'คนขับถึงหน้าบ้านแล้ว',
  ),
  delivered: texts(
    'Delivered. Enjoy your meal!',
    'Livrée. Bon appétit!',
    'お届けしました',
    'จัดส่งแล้ว ทานให้อร่อยนะ',
  ),
};

const words = {
  title: texts('Courier', 'Livreur', '配達状況', 'การจัดส่ง'),
  received: texts('Order received', 'Commande reçue', 'ご注文を承りました', 'ได้รับคำสั่งซื้อแล้ว'),
  cancelled: texts(
    'This delivery was cancelled',
    'Cette livraison a été annulée',
    'この配達はキャンセルされました',
    'การจัดส่งนี้ถูกยกเลิก',
  ),
  ofTheWay: texts('of the way', 'du trajet', '進みました', 'ของเส้นทาง'),
  restaurant: texts('Restaurant', 'Restaurant', '店舗', 'ร้าน'),
  you: texts('You', 'Vous', 'お届け先', 'คุณ'),
};

/** The streets are made up; how far the rider has come on them is not. */
const ROUTE = 'M40 170 H130 V100 H220 V50 H280';

function page(kept: KeptOrder) {
  const { name, isOver } = currentStep(kept);
  const language = kept.facts.lang ?? 'en';
  const say = (text: Texts) => text.in(language);
  const headline = say(headlines[name] ?? (isOver ? words.cancelled : words.received));
  const percent = Math.round(shareOfRide(kept) * 100);
  return html`<!doctype html>
    <html lang="${language}">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      ${isOver ? '' : new Html(refreshScript)}
      <title>${say(words.title)}</title>
      <link rel="icon" href="data:," />
      <body
        style="margin: 0; overflow: hidden; font-family: sans-serif; background: #eef1ea; color: #202124"
      >
        <h1 style="margin: 0; padding: 18px; font-size: 18px; background: #fff">${headline}</h1>
        <svg
          viewBox="0 0 320 220"
          overflow="visible"
          role="img"
          aria-label="${String(percent)}% ${say(words.ofTheWay)}"
        >
          <path
            d="M0 50H320M0 100H320M0 170H320M0 260H320M40 0V520M130 0V520M220 0V520M280 0V520"
            stroke="#fff"
            stroke-width="12"
          />
          <path d="${ROUTE}" fill="none" stroke="#1f6f5c" stroke-width="5" />
          <g font-size="11" text-anchor="middle">
            <rect x="31" y="161" width="18" height="18" rx="4" />
            <text x="40" y="196">${say(words.restaurant)}</text>
            <rect x="271" y="41" width="18" height="18" rx="9" />
            <text x="280" y="32">${say(words.you)}</text>
          </g>
          <circle
            r="9"
            fill="#f5a300"
            stroke="#fff"
            stroke-width="3"
            style="offset-path: path('${ROUTE}'); offset-distance: ${String(percent)}%"
          />
        </svg>
      </body>
    </html>`;
}

/** Plays the courier's own page, which the app shows in a frame. */
export function courierRoutes(server: FastifyInstance) {
  server.get<{ Params: { secret: string } }>('/courier/:secret', async ({ params }, reply) => {
    const kept = allOrders(server).find(
      ({ secret, facts }) => secret === params.secret && facts.service === 'delivery',
    );
    if (!kept) throw new Refusal(404, 'UNKNOWN_DELIVERY', 'There is no such delivery');
    return reply.type('text/html').header('cache-control', 'no-store').send(page(kept).text);
  });
}
