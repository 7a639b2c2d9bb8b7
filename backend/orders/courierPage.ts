import type { FastifyInstance } from 'fastify';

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

const headlines: Record<string, string | undefined> = {
  created: 'Looking for a rider',
  unassigned: 'Looking for another rider',
  assigned: 'A rider has taken your order',
  dasherEnroute: 'Your rider is heading to the restaurant',
  pickedUp: 'Your rider is at the restaurant',
  outForDelivery: 'Your order is on its way',
  dasherEnrouteToDropOff: 'Your order is on its way',
  undelivered: 'Your rider could not find you, and is trying again',
  arrived: 'Your rider is at the door',
  delivered: 'Delivered. Enjoy your meal!',
};

/** The streets are made up; how far the rider has come on them is not. */
const ROUTE = 'M40 170 H130 V100 H220 V50 H280';

function page(kept: KeptOrder) {
  const { name, isOver } = currentStep(kept);
  const headline = headlines[name] ?? (isOver ? 'This delivery was cancelled' : 'Order received');
  const percent = Math.round(shareOfRide(kept) * 100);
  return html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width, initial-scale=1" />
      ${isOver ? '' : new Html(refreshScript)}
      <title>Courier</title>
      <link rel="icon" href="data:," />
      <body style="margin: 0; font-family: sans-serif; background: #eef1ea; color: #202124">
        <h1 style="margin: 0; padding: 18px; font-size: 18px; background: #fff">${headline}</h1>
        <svg viewBox="0 0 320 220" role="img" aria-label="${String(percent)}% of the way">
          <path
            d="M0 50H320M0 100H320M0 170H320M40 0V220M130 0V220M220 0V220M280 0V220"
            stroke="#fff"
            stroke-width="12"
          />
          <path d="${ROUTE}" fill="none" stroke="#1f6f5c" stroke-width="5" />
          <g font-size="11" text-anchor="middle">
            <rect x="31" y="161" width="18" height="18" rx="4" />
            <text x="40" y="196">Restaurant</text>
            <rect x="271" y="41" width="18" height="18" rx="9" />
            <text x="280" y="32">You</text>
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
