/*
 * Renders the registration page and checks what is posted from it. registrationForm draws the
 * inputs from a form and a Problems map, and checkRegistration makes such a map from a posted
 * form, so a failed attempt can be shown by rendering again with both. The two share asksForTerms,
 * so acceptance is demanded exactly when the checkbox is on the page. phoneOf decides whether the
 * phone number passes and also returns it in the spelling that matched.
 */
import { html } from '../../shared/page';
import { tenantRecord, type TenantCode } from '../../shared/tenants';
import type { Form, PageRequest } from './request';
import type { PageTexts } from './texts';

type Field = 'givenName' | 'familyName' | 'phone' | 'email' | 'password' | 'terms';
/**
 * A field without a key has no problem, so an empty object means that the form passed. The values
 * are ready to show, in the language of the texts given to checkRegistration.
 */
export type Problems = Partial<Record<Field, string>>;

interface Props {
  texts: PageTexts;
  form: Form;
  problems: Problems;
  query: PageRequest['query'];
  diallingCode: string;
  signInUrl: string;
}

export function registrationForm({ texts, form, problems, query, diallingCode, signInUrl }: Props) {
  const field = (
    name: Field,
    label: string,
    attributes: Record<string, string>,
    prefix?: string,
  ) => {
    const problem = problems[name];
    // Posted values are filled in again so that nobody has to retype them, except the password,
    // which starts empty each time.
    const input = html`<input
      name="${name}"
      value="${name === 'password' ? '' : form[name]}"
      aria-invalid="${problem ? 'true' : 'false'}"
      type="${attributes.type ?? 'text'}"
      autocomplete="${attributes.autocomplete}"
      inputmode="${attributes.inputmode ?? 'text'}"
    />`;
    return html`<label class="field">
      ${label} ${prefix ? html`<span class="phone"><span>${prefix}</span>${input}</span>` : input}
      ${problem && html`<span class="wrong" role="alert">${problem}</span>`}
    </label>`;
  };

  // novalidate turns off the browser's own checks, so an incomplete form can still be posted and
  // get the messages from checkRegistration. Without an action, the form posts to the page's own
  // address and so keeps the query that asksForTerms reads.
  return html`<h1>${texts.newHere}</h1>
    <p>${texts.registerLead}</p>
    <form method="post" novalidate>
      <div class="row">
        ${field('givenName', texts.givenName, { autocomplete: 'given-name' })}
        ${field('familyName', texts.familyName, { autocomplete: 'family-name' })}
      </div>
      ${field(
        'phone',
        texts.phone,
        { type: 'tel', autocomplete: 'tel-national', inputmode: 'tel' },
        `+${diallingCode}`,
      )}
      ${field('email', texts.email, { type: 'email', autocomplete: 'email', inputmode: 'email' })}
      ${field('password', `${texts.password} (${texts.passwordRule})`, {
        type: 'password',
        autocomplete: 'new-password',
      })}
      ${
        query.showPostalCode === 'true' &&
        html`<label class="field">
          ${texts.postalCode}
          <input name="postalCode" value="${form.postalCode}" autocomplete="postal-code" />
        </label>`
      }
      ${
        asksForTerms(query) &&
        html`<label class="choice">
            <input type="checkbox" name="terms" value="yes" ${form.terms && html`checked`} />
            <span>${texts.terms}</span>
          </label>
          ${problems.terms && html`<span class="wrong" role="alert">${problems.terms}</span>`}`
      }
      <label class="choice">
        <input type="checkbox" name="marketing" value="yes" ${form.marketing && html`checked`} />
        <span>${texts.marketing}</span>
      </label>
      <button class="primary">${texts.register}</button>
    </form>
    <div class="stack"><a class="button plain" href="${signInUrl}">${texts.haveAccount}</a></div>`;
}

const asksForTerms = (query: PageRequest['query']) => query.TermsConditions === 'true';

export function checkRegistration(
  form: Form,
  query: PageRequest['query'],
  texts: PageTexts,
  tenantCode: TenantCode,
): Problems {
  const problems: Problems = {};
  if (!form.givenName?.trim()) problems.givenName = texts.missing;
  if (!form.familyName?.trim()) problems.familyName = texts.missing;
  if (!phoneOf(form, tenantCode)) problems.phone = texts.badPhone;
  if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(form.email?.trim() ?? '')) problems.email = texts.badEmail;
  if ((form.password ?? '').length < 8) problems.password = texts.passwordRule;
  if (asksForTerms(query) && form.terms !== 'yes') problems.terms = texts.mustAccept;
  return problems;
}

/** The number, if it is valid in the country. After the dialling code people leave out the zero. */
export function phoneOf(form: Form, tenantCode: TenantCode): string | undefined {
  const digits = (form.phone ?? '').replace(/[\s()-]/g, '');
  const { phoneNumberRegExp } = tenantRecord(tenantCode).componentOptions.checkout;
  // The number as typed is tried first, then with a zero in front: "12 345-678" becomes
  // "12345678", then "012345678". The spelling that matches is returned, without spaces, brackets
  // or hyphens, and undefined if neither does.
  return [digits, `0${digits}`].find((number) => phoneNumberRegExp.test(number));
}
