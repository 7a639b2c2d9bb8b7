/*
 * Renders the sign-in page with two forms that post the same two fields, email and password, to
 * the page's own address. The first is filled in by the visitor; the second carries the tenant's
 * sample account in hidden inputs, so one handler can serve both without telling them apart. Below
 * the first form, links lead to registration and to going on as a guest.
 */
import { html } from '../../shared/page';
import type { TenantCode } from '../../shared/tenants';
import { sampleEmail, samplePassword } from '../members';
import type { PageTexts } from './texts';

interface Props {
  texts: PageTexts;
  tenantCode: TenantCode;
  email?: string;
  failed: boolean;
  registerUrl: string;
  skipUrl: string;
}

/**
 * After a failed attempt the caller passes failed for the notice and email to refill the address.
 * The password input gets no value, so it has to be typed again.
 */
export function signInForm({ texts, tenantCode, email, failed, registerUrl, skipUrl }: Props) {
  const sample = sampleEmail(tenantCode);
  return html`<h1>${texts.signIn}</h1>
    <p>${texts.signInLead}</p>
    ${failed && html`<div class="notice" role="alert">${texts.wrongPassword}</div>`}
    <form method="post">
      <label class="field">
        ${texts.email}
        <input name="email" type="email" value="${email}" autocomplete="username" required />
      </label>
      <label class="field">
        ${texts.password}
        <input name="password" type="password" autocomplete="current-password" required />
      </label>
      <button class="primary">${texts.signIn}</button>
    </form>
    <div class="stack">
      <a class="button secondary" href="${registerUrl}">${texts.newHere}</a>
      <a class="button plain" href="${skipUrl}">${texts.asGuest}</a>
    </div>
    <form class="hint" method="post">
      <input type="hidden" name="email" value="${sample}" />
      <input type="hidden" name="password" value="${samplePassword}" />
      <div>Sample account: <b>${sample}</b>, password <b>${samplePassword}</b></div>
      <button class="secondary">Use the sample account</button>
    </form>`;
}
