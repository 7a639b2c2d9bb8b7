/*
 * Draws the page on which a customer follows a delivery. A request finds the order by its secret;
 * `page` then takes the current step and the share of the ride, turns the store and the door into
 * map points and has mapOf place the tiles and the way between them. What changes over time is
 * inside the element `now`, which the script fetches and swaps, while the tiles stay outside it
 * and are not drawn again. Nothing is stored here, so each request shows the order as it is at
 * that moment.
 */
import type { FastifyInstance } from 'fastify';

import { texts, type Texts } from '../cms/authoring';
import { Refusal } from '../shared/errors';
import { html, Html } from '../shared/page';
import { allOrders, type KeptOrder } from './book';
import { currentStep } from './life';
import { shareOfRide } from './record';
import { BASE_ZOOM, type Point, toWorld } from '../tiles/geometry';
import { streetsBetween } from '../tiles/way';

/**
 * A fetch that fails gives an empty text without a `now` element, so the page keeps what it shows
 * and tries again after the next interval.
 */
const REFRESH_SECONDS = 3;

/** Replaces the text in place: reloading would send a screen reader back to the top of the page. */
const refreshScript = `<script>
  setInterval(async () => {
    const text = await fetch(location.href).then((reply) => reply.text()).catch(() => '');
    const next = new DOMParser().parseFromString(text, 'text/html').getElementById('now');
    if (next) document.getElementById('now').replaceWith(next);
  }, ${REFRESH_SECONDS * 1000});
</script>`;

/**
 * Shared by two steps that mean the same to the customer.
 */
const onItsWay = texts(
  'Your order is on its way',
  'Votre commande est en route',
  'お届けに向かっています',
  'คำสั่งซื้อของคุณกำลังเดินทาง',
);

/**
 * By the name of the step. A step without an entry here falls back to one of two general headlines
 * in `page`.
 */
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

/** What the page shows, in pixels of its map. */
const SIDE = 320;
/**
 * On the scaled map, tile n starts at n * TILE. mapOf relies on this both to find the tiles it
 * needs and to place them.
 */
const TILE = 256;
/** The map is drawn beyond its edges, for windows that are wider or higher than the square. */
const MARGIN = 400;

/**
 * Drawn around the origin and then moved as a whole: the picture is 22 wide and starts at -11, so
 * its middle is the point itself. `paint-order` puts the white outline behind the letters, which
 * keeps them readable on the map.
 */
const stand = (picture: string, [x, y]: Point, label: string) => html`
  <g transform="translate(${x.toFixed(1)} ${y.toFixed(1)})">
    <circle r="17" fill="#fff" stroke="#1f6f5c" stroke-width="3" />
    <image href="/pictures/${picture}" x="-11" y="-11" width="22" height="22" />
    <text y="31" stroke="#fff" stroke-width="4" paint-order="stroke">${label}</text>
  </g>
`;

/** The tiles of the town with the whole way in their middle, and that way along its streets. */
function mapOf(route: Point[]) {
  // Splits the points into their x and y values, to find the box around the way.
  const [xs, ys] = [0, 1].map((axis) => route.map((point) => point[axis]));
  const [left, right, top, bottom] = [
    Math.min(...xs),
    Math.max(...xs),
    Math.min(...ys),
    Math.max(...ys),
  ];
  // The longer side decides, so that the way fits whether it runs across or down.
  const length = Math.max(right - left, bottom - top, 60);
  // The closest whole zoom at which the way takes up at most 72 percent of the square, 230.4
  // pixels, and no more than one level above the base. A length of 500 gives log2(0.46), about
  // -1.1, rounded down to -2: the way is then 125 pixels long, where -1 would have made it 250.
  const zoom = BASE_ZOOM + Math.min(Math.floor(Math.log2((SIDE * 0.72) / length)), 1);
  const scale = 2 ** (zoom - BASE_ZOOM);
  // The top left corner of the square on the scaled map, with the middle of the way in its centre.
  // For values from 100 to 200 at scale 2 that is 150 * 2 - 160 = 140.
  const corner = [(left + right) / 2, (top + bottom) / 2].map((at) => at * scale - SIDE / 2);
  // Per axis, the tiles that cover the square and its margins. That is 1120 pixels, so five tiles,
  // and one more because the first may start well before the margin. A corner at 140 needs -260 to
  // 860 and gets tiles -2 to 3, which reach from -512 to 1024.
  const indexes = corner.map((at) => {
    const first = Math.floor((at - MARGIN) / TILE);
    return Array.from({ length: Math.ceil((SIDE + 2 * MARGIN) / TILE) + 1 }, (_, i) => first + i);
  });
  // Each tile is half a pixel larger than its place, so that neighbours overlap and no seams show.
  const tiles = indexes[0].flatMap((column) =>
    indexes[1].map(
      (row) =>
        html`<image
          href="/tiles/${zoom}/${column}/${row}"
          x="${(column * TILE - corner[0]).toFixed(1)}"
          y="${(row * TILE - corner[1]).toFixed(1)}"
          width="${TILE + 0.5}"
          height="${TILE + 0.5}"
        />`,
    ),
  );
  // Scaled and moved just as the tiles are; otherwise the line would leave the streets.
  const way = route.map(([x, y]): Point => [x * scale - corner[0], y * scale - corner[1]]);
  return { tiles, way };
}

function page(kept: KeptOrder) {
  const { name, isOver } = currentStep(kept);
  const language = kept.facts.lang ?? 'en';
  const say = (text: Texts) => text.in(language);
  // A step's own headline comes first, so `delivered` isn't taken for a cancellation. Without one,
  // an order that is over was cancelled and any other has just been received.
  const headline = say(headlines[name] ?? (isOver ? words.cancelled : words.received));
  // Used for the spoken label and for the rider's place on the line, so the two agree.
  const percent = Math.round(shareOfRide(kept) * 100);
  // A missing place or coordinate counts as 0, which keeps NaN out of the map's arithmetic.
  const [store, door] = [kept.facts.store?.location, kept.facts.deliveryAddress?.location].map(
    (place) =>
      toWorld({ latitude: Number(place?.latitude ?? 0), longitude: Number(place?.longitude ?? 0) }),
  );
  const { tiles, way } = mapOf(streetsBetween(store, door));
  // Two points become '10.0 20.0L30.0 40.0', which makes a path once an M stands before it. The
  // drawn line and the rider's `offset-path` both use it.
  const line = way.map((point) => point.map((at) => at.toFixed(1)).join(' ')).join('L');
  // Both drawings must have the same view, as the way lies in one and the tiles in the other. The
  // visible overflow lets the tiles in the margin fill windows that aren't square.
  const view = new Html(`viewBox="0 0 ${SIDE} ${SIDE}" overflow="visible"`);
  // A delivery that is over gets no script, since its page won't change. The browser moves the
  // rider along the line by `offset-distance`, and a rotation of 0 keeps the scooter upright in
  // bends.
  return html`<!doctype html>
    <html lang="${language}">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      ${isOver ? '' : new Html(refreshScript)}
      <title>${say(words.title)}</title>
      <link rel="icon" href="data:," />
      <style>
        @font-face {
          font-family: Text;
          src: url(/fonts/text-bold.ttf);
        }
        body {
          margin: 0;
          overflow: hidden;
          font-family: Text, sans-serif;
          background: #eef1ea;
          color: #202124;
        }
        h1 {
          position: relative;
          z-index: 1;
          margin: 0;
          padding: 16px 18px;
          font-size: 18px;
          background: #fff;
          box-shadow: 0 1px 6px #0003;
        }
        svg {
          position: fixed;
          inset: 56px 0 0;
          width: 100%;
          height: calc(100% - 56px);
        }
      </style>
      <body>
        <svg ${view} aria-hidden="true">${tiles}</svg>
        <div id="now">
          <h1>${headline}</h1>
          <svg ${view} role="img" aria-label="${percent}% ${say(words.ofTheWay)}">
            <path
              d="M${line}"
              fill="none"
              stroke="#1f6f5c"
              stroke-width="6"
              stroke-linecap="round"
              stroke-linejoin="round"
            />
            <g font-size="11" text-anchor="middle">
              ${stand('emoji/shop.webp', way[0], say(words.restaurant))}
              ${stand('icons/red/home.svg', way[way.length - 1], say(words.you))}
            </g>
            <g
              style="offset-path: path('M${line}'); offset-distance: ${percent}%; offset-rotate: 0deg"
            >
              <circle r="19" fill="#f5a300" stroke="#fff" stroke-width="3" />
              <image href="/pictures/emoji/scooter.webp" x="-13" y="-13" width="26" height="26" />
            </g>
          </svg>
        </div>
      </body>
    </html>`;
}

/** Plays the courier's own page, which the app shows in a frame. */
export function courierRoutes(server: FastifyInstance) {
  server.get<{ Params: { secret: string } }>('/courier/:secret', async ({ params }, reply) => {
    // The secret of an order for another service finds nothing, just as an unknown one does.
    const kept = allOrders(server).find(
      ({ secret, facts }) => secret === params.secret && facts.service === 'delivery',
    );
    if (!kept) throw new Refusal(404, 'UNKNOWN_DELIVERY', 'There is no such delivery');
    // Without `no-store` the script's repeated requests could be answered from a cache and the
    // rider would seem to stand still.
    return reply.type('text/html').header('cache-control', 'no-store').send(page(kept).text);
  });
}
