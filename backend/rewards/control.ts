/*
 * Lets a developer push the programmes along by hand, from buttons on the control page or by a
 * direct post. A step is looked up by its name in the path and applied to the programme of each
 * member who has joined. The steps change the stored objects in place, so the next cards or
 * coupons requested show the result.
 */
import type { FastifyInstance } from 'fastify';

import { Refusal } from '../shared/errors';
import { html } from '../shared/page';
import { award, bookOf, completeMission, DAY_MILLIS, newPeriod, type Programme } from './programme';

interface Step {
  title: string;
  take: (programme: Programme, server: FastifyInstance, customerId: string) => unknown;
}

/**
 * The keys serve as path segments, as form targets and in the text of the 404, so a new entry
 * needs no further wiring.
 */
const steps: Record<string, Step> = {
  mission: { title: 'Complete a mission', take: completeMission },
  special: {
    title: 'Complete the special mission',
    take: (programme, server, customerId) => {
      // Completed and seen both stop here, so repeating the step awards no second voucher in the
      // same period.
      if (programme.special !== 'open') return;
      programme.special = 'completed';
      award(server, customerId, 'Special-Missions');
    },
  },
  end: {
    title: 'Let the period end',
    // A whole day back makes hasEnded true at once; missions and the claim are then refused until
    // a restart.
    take: (programme) => Object.assign(programme, { endsAt: Date.now() - DAY_MILLIS }),
  },
  restart: {
    title: 'Start a new period',
    // newPeriod sets each field of the programme, so nothing of the old period survives. Grants
    // live elsewhere in the book and stay.
    take: (programme) => Object.assign(programme, newPeriod()),
  },
};

export const rewardsPanel = () =>
  html`<h2>Missions</h2>
    <p>For everybody in South Africa who has joined. Noticed when the rewards are next opened.</p>
    ${Object.entries(steps).map(
      ([name, { title }]) =>
        html`<form class="stack" method="post" action="/__control/missions/${name}">
          <button class="secondary">${title}</button>
        </form>`,
    )}`;

export async function missionControl(server: FastifyInstance) {
  server.post<{ Params: { step: string } }>('/__control/missions/:step', async (request, reply) => {
    const step = steps[request.params.step];
    if (!step) throw new Refusal(404, 'UNKNOWN_STEP', `There are ${Object.keys(steps).join(', ')}`);
    bookOf(server).programmes.forEach((programme, id) => step.take(programme, server, id));
    const isForm = request.headers.accept?.includes('text/html');
    // With 303 the browser fetches the control page by GET, so reloading it does not repeat the
    // step.
    return isForm ? reply.redirect('/__control', 303) : { done: true };
  });
}
