/*
 * Shows the sign-in and registration pages and sends members back to the app. A hook checks the
 * parameters of each request before its handler runs. A form with mistakes is shown again with
 * what was typed, while a good one ends in `returnWithCode`, which stores a code for the member
 * and redirects with it. The app's parameters travel in the query string through all of this, and
 * what people type comes in the body.
 */
import type { FastifyInstance, FastifyReply } from 'fastify';

import { html, sendPage } from '../../shared/page';
import { tenantOf } from '../../shared/tenants';
import { makeCode, newCodes } from '../codes';
import {
  addMember,
  diallingCodes,
  findByEmail,
  hashPassword,
  isPassword,
  newMembers,
  type Member,
} from '../members';
import { checkRegistration, phoneOf, registrationForm, type Problems } from './registration';
import { backToApp, problemOf, queryOf, type Form, type PageRequest } from './request';
import { signInForm } from './signIn';
import { pageTexts } from './texts';

/** The hosted pages: members sign in or register, and go back to the app with a code. */
export async function signInPages(server: FastifyInstance) {
  // Once the error page is sent, the handler doesn't run, so no form is shown and no code is made
  // for a request with a problem.
  server.addHook('preHandler', async (request, reply) => {
    const problem = problemOf(request as PageRequest);
    if (!problem) return;
    const title = 'Sign-in is not possible';
    const body = html`<h1>${title}</h1>
      <p>${problem}</p>`;
    return sendPage(reply, { language: 'en', title, body, status: 400 });
  });

  server.get('/auth', async (request: PageRequest, reply) => showSignIn(request, reply));

  server.post('/auth', async (request: PageRequest, reply) => {
    const { email = '', password = '' } = request.body ?? {};
    const member = findByEmail(server.memory.of(newMembers), tenantOf(request), email);
    // An unknown address and a wrong password lead to the same message, which doesn't tell whether
    // the address is registered.
    if (!member || !isPassword(member, password)) return showSignIn(request, reply, true);
    return returnWithCode(request, reply, member);
  });

  server.get('/registrations', async (request: PageRequest, reply) => {
    const { userFirstName, userLastName, userPhoneNumber, userEmail } = request.query;
    return showRegistration(request, reply, {
      givenName: fromBase64(userFirstName),
      familyName: fromBase64(userLastName),
      phone: fromBase64(userPhoneNumber),
      email: fromBase64(userEmail),
    });
  });

  server.post('/registrations', async (request: PageRequest, reply) => {
    const form = request.body ?? {};
    const tenantCode = tenantOf(request);
    const members = server.memory.of(newMembers);
    const { texts } = pageTexts(request.query.ui_locales);

    const problems = checkRegistration(form, request.query, texts, tenantCode);
    // Comes after the other checks, so it replaces whatever they said about the address. Addresses
    // are unique within a country, not across countries.
    if (findByEmail(members, tenantCode, form.email ?? '')) problems.email = texts.emailTaken;
    if (Object.keys(problems).length > 0) return showRegistration(request, reply, form, problems);

    // The address is stored trimmed and in lower case, because `findByEmail` changes only what is
    // typed in this way; a stored capital would never match. A blank postal code becomes undefined
    // rather than an empty text.
    const member = addMember(members, {
      tenantCode,
      email: (form.email ?? '').trim().toLowerCase(),
      passwordHash: hashPassword(form.password ?? ''),
      givenName: (form.givenName ?? '').trim(),
      familyName: (form.familyName ?? '').trim(),
      countryCode: diallingCodes[tenantCode],
      phoneNumber: phoneOf(form, tenantCode) ?? '',
      postalCode: form.postalCode?.trim() || undefined,
      emailSubscription: form.marketing === 'yes',
      phoneSubscription: false,
    });
    return returnWithCode(request, reply, member);
  });

  function returnWithCode(request: PageRequest, reply: FastifyReply, member: Member) {
    const { client_id = '', redirect_uri = '', code_challenge = '' } = request.query;
    // These values are kept with the code because `redeemCode` compares them with the token
    // request. A different client, redirect or verifier is then refused.
    const code = makeCode(server.memory.of(newCodes), {
      memberId: member.id,
      clientId: client_id,
      redirectUri: redirect_uri,
      codeChallenge: code_challenge,
    });
    // Status 303 makes the browser fetch the next address with GET, so the posted form with its
    // password isn't sent on.
    return reply.redirect(backToApp(request, { code }), 303);
  }
}

function showSignIn(request: PageRequest, reply: FastifyReply, failed = false) {
  const { language, texts } = pageTexts(request.query.ui_locales);
  // On a first visit there is no body and the address stays empty; after a failed attempt it is
  // filled in again. The links are relative, which keeps the country in the path, and the link to
  // registration repeats the query, without which the hook would refuse the next page.
  const body = signInForm({
    texts,
    failed,
    email: request.body?.email,
    tenantCode: tenantOf(request),
    registerUrl: `registrations?${queryOf(request)}`,
    skipUrl: backToApp(request, { login_result: 'skipped' }),
  });
  return sendPage(reply, { language, title: texts.signIn, body });
}

function showRegistration(
  request: PageRequest,
  reply: FastifyReply,
  form: Form,
  problems: Problems = {},
) {
  const { language, texts } = pageTexts(request.query.ui_locales);
  // `form` holds either what the app passed along or what was just posted, so both cases fill the
  // fields in the same way.
  const body = registrationForm({
    texts,
    form,
    problems,
    query: request.query,
    diallingCode: diallingCodes[tenantOf(request)],
    signInUrl: `auth?${queryOf(request)}`,
  });
  return sendPage(reply, { language, title: texts.newHere, body });
}

/** The app passes what it knows about a new customer in Base64, whose "+" arrives as a blank. */
const fromBase64 = (text: string | undefined) =>
  text ? Buffer.from(text.replaceAll(' ', '+'), 'base64').toString('utf8') : undefined;
