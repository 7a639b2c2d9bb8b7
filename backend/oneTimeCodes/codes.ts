import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import { sampleOneTimeCode } from '../identity/members';
import { html, type Html } from '../shared/page';

/** How long a code can be used; the app counts down just as long. */
const lifetimeMs = 179_000;

/** A message that would be sent to a phone. */
interface TextMessage {
  to: string;
  text: string;
  at: number;
}

export const newTextMessages = (): TextMessage[] => [];

/** The last messages, for the control page. */
export function textMessages(server: FastifyInstance): Html {
  const messages = server.memory.of(newTextMessages).slice(0, 5);
  return html`<section class="setting">
    <span>
      <b>Text messages</b><br />
      ${messages.length === 0 && html`<small>What would go to phones stands here</small>`}
      ${messages.map(({ to, text, at }) => {
        const time = new Date(at).toLocaleTimeString('en');
        return html`<small>${time} to ${to}</small><br />${text}<br />`;
      })}
    </span>
  </section>`;
}

interface SentCode {
  code: string;
  until: number;
}

/** By the id under which the app names a code, or by what the code is for. */
export const newSentCodes = () => new Map<string, SentCode>();

/** Sends a code to a phone. It replaces the last code for the same purpose. */
export function sendCode(
  server: FastifyInstance,
  to: string,
  purpose: string = randomUUID(),
): string {
  const code = sampleOneTimeCode;
  server.memory.of(newSentCodes).set(purpose, { code, until: Date.now() + lifetimeMs });
  const text = `${code} is your Vyn code. Do not share it with anyone.`;
  server.memory.of(newTextMessages).unshift({ to, text, at: Date.now() });
  return purpose;
}

export function isCode(server: FastifyInstance, purpose: string, code: string): boolean {
  const sent = server.memory.of(newSentCodes).get(purpose);
  return sent !== undefined && sent.code === code && sent.until > Date.now();
}
