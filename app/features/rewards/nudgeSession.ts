/*
 * Keeps the shown nudge and the claimed missions outside React, so that several components share
 * them. useNudge reads the record, picks a nudge and writes its id back; a press adds the mission,
 * which makes the users of the hook choose again.
 */
import { useEffect, useSyncExternalStore } from 'react';

import { whenMemberLeaves } from '@/auth/personalData';
import type { ContentCard, MarketingSdk } from '@/platform/marketing';

import { typeOf } from './rules/cards';
import { evaluateNudges, filterNudgeCards, type NudgeSessionState } from './rules/nudges';

/* One record for the run of the app: the home block and the tab show the same nudge. */

let session: NudgeSessionState = { claimedMissions: [] };
const listeners = new Set<() => void>();

/**
 * Makes a new object each time, because useSyncExternalStore compares by identity and would miss a
 * change made in place.
 */
function change(changes: Partial<NudgeSessionState>): void {
  session = { ...session, ...changes };
  listeners.forEach((tell) => tell());
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

// The record outlives the pages, so it is cleared here before another member can inherit it.
whenMemberLeaves(() => change({ activeNudgeId: undefined, claimedMissions: [] }));

export function useNudge(cards: ContentCard[], now: number): ContentCard | undefined {
  const held = useSyncExternalStore(subscribe, () => session);
  const nudge = evaluateNudges(filterNudgeCards(cards), held, now);
  const id = nudge?.id;
  // Writing waits until after the render, and the dependency on id stops the new record from
  // setting off another write. Without a nudge the last id stays.
  useEffect(() => {
    if (id) change({ activeNudgeId: id });
  }, [id]);
  return nudge;
}

const eventsOfNudges: Partial<Record<string, string>> = {
  nudge_special_mission_expiring: 'special_mission_expiring_cta',
  nudge_claim_special_mission_reward: 'claim_special_mission_reward_cta',
  nudge_claim_monthly_reward: 'claim_monthly_reward_cta',
};

export function handleNudgeCTAClick(nudge: ContentCard, brazeInstance: MarketingSdk): void {
  const timestamp = new Date().toISOString();
  const type = typeOf(nudge);
  const mission = nudge.extras?.mission_id;
  brazeInstance.logCustomEvent('trigger_nudge_event', {
    card_type: type,
    nudge_id: nudge.id,
    timestamp,
  });
  // Types outside the table log only the general event.
  const event = eventsOfNudges[type];
  if (event) brazeInstance.logCustomEvent(event, { mission_id: mission, timestamp });
  if (mission) change({ claimedMissions: [...session.claimedMissions, mission] });
}
