import { brazeCustomUserAttributeFn, getBrazePredefinedFn } from '../providers/braze';
import { ga4LogoutFtn, ga4SetUserId, getGa4PredefinedFn } from '../providers/googleAnalytics';
import { getMParticleAuthFn } from '../providers/mParticle';

import { completeRegistrationParams, signInFinishParams } from './branchEvents';
import {
  AppsFlyer,
  bothBraze,
  Branch,
  Braze,
  EnhancedBraze,
  events,
  fields,
  GA4,
  ga4,
  GTM,
  MParticle,
  mParticle,
  userAttributes,
} from './notation';

export const accountEvents = events({
  signUpStart: [{ providers: [GTM, EnhancedBraze] }, { providers: [GA4] }],
  signInStart: [
    { providers: [EnhancedBraze, MParticle], data: fields('event loginMethod') },
    { providers: [GTM], eventName: 'loginStart', data: fields('event platform') },
    { providers: [GA4], data: fields('platform') },
  ],
  registrationStart: [{ providers: [EnhancedBraze, MParticle], data: fields('eventType') }],
  loginStart: [{ providers: [MParticle], data: fields('loginMethodClicked eventType') }],
  registrationComplete: [
    { providers: [GTM], data: fields('event userID email loginMethod firstName lastName phone') },
  ],
  registrationFinish: [
    {
      providers: [GTM],
      data: fields(
        'event userID emailAddress loginMethod firstName lastName phoneNumber postCode',
        'marketingEmails receiveSMS accept_terms_and_conditions braze_dob loyaltyFlag',
        'loyaltyJoinDate',
      ),
    },
    { providers: [GA4], data: fields('userID loginMethod') },
    {
      providers: [MParticle],
      data: fields(
        'loginMethod eventType userID emailId phoneNumber postCode=%postalCode%',
        'marketingEmails=%marketingEmail% marketingPhone firstName lastName date_of_birth',
        'loyalty_member loyalty_join_date',
      ),
    },
    {
      providers: [Braze, EnhancedBraze],
      data: fields(
        'loginMethod user_id=%userID% emailAddress=%emailId% phoneNumber',
        'postCode=%postalCode% marketingEmails=%marketingEmail% marketingPhone firstName',
        'lastName',
      ),
    },
  ],
  completeRegistration: [
    {
      providers: [AppsFlyer],
      eventName: 'af_complete_registration',
      data: fields('af_registration_method=%loginMethod% userID'),
    },
    { providers: [MParticle], data: fields('loginMethod userID eventType') },
    {
      providers: [Branch],
      eventName: 'CompleteRegistration',
      data: fields('userID loginMethod', { eventParams: completeRegistrationParams }),
    },
  ],
  signInFinish: [
    {
      providers: [GTM],
      data: fields(
        'event user_id=%userID% loginMethod firstName lastName phoneNumber emailAddress',
        'postCode braze_dob loyaltyFlag loyaltyJoinDate',
      ),
    },
    {
      providers: [GA4],
      eventName: 'signInFinish',
      data: fields('userID loginMethod postCode=%postalCode%'),
    },
    {
      providers: [Braze, EnhancedBraze, MParticle],
      data: fields(
        'loginMethod eventType userID emailId phoneNumber postCode=%postalCode%',
        'date_of_birth loyalty_member loyalty_join_date',
      ),
    },
    {
      providers: [Branch],
      eventName: 'Login',
      data: fields('userID loginMethod', { eventParams: signInFinishParams }),
    },
  ],
  signOutSuccess: [
    { providers: [Braze, GTM, EnhancedBraze], data: fields('event userID') },
    { providers: [GA4], data: fields('userID') },
    { providers: [MParticle], data: fields('eventType') },
  ],
  logout: [
    { providers: [ga4(ga4LogoutFtn)] },
    { providers: [mParticle(getMParticleAuthFn('logout'))] },
  ],
  deleteAccount: [
    { providers: [Braze, GTM, EnhancedBraze], data: fields('event user_id=%userID%') },
    { providers: [GA4], data: fields('user_id=%userID%') },
    { providers: [MParticle], data: fields('eventType userID') },
  ],
  editPersonalInformation: [
    {
      providers: [GTM, EnhancedBraze, Braze],
      data: fields(
        'event firstName lastName email phone emailAddress=%email% postalCode=%postCode%',
        'dateOfBirth phoneNumber=%phone% user_id braze_dob',
      ),
    },
    { providers: [GA4] },
  ],
  updateCommunicationPreferences: [
    {
      providers: [GTM, GA4],
      data: fields(
        'event marketing_emails editorAndCustomerFavourites=%editor_customer_favourites%',
        'newsAndAnnouncements=%news_announcements% doNotSellInformation=%do_not_sell_info%',
        'receiveSMS=%receive_sms%',
      ),
    },
    {
      providers: [Braze, EnhancedBraze],
      ...userAttributes(
        fields(
          'marketing_emails editor_customer_favourites news_announcements do_not_sell_info',
          'receive_sms',
        ),
      ),
    },
    {
      providers: [MParticle],
      data: fields(
        'marketingEmails=%marketing_emails% receiveSMS=%receive_sms%',
        'editorAndCustomerFavourites=%editor_customer_favourites%',
        'newsAndAnnouncements=%news_announcements% eventType=%event_type%',
        'doNotSellInformation=%do_not_sell_info%',
      ),
    },
  ],
  setUserId: [{ providers: [ga4(getGa4PredefinedFn('setUserId'))] }],
  gaSetUserId: [{ providers: [ga4(ga4SetUserId)], data: fields('userId') }],
  changeUser: [
    { providers: [ga4(ga4SetUserId)], data: fields('userId') },
    {
      providers: bothBraze(getBrazePredefinedFn('changeUser')),
      data: fields('userId userAttributes'),
    },
    {
      providers: [mParticle(getMParticleAuthFn('login'))],
      data: fields('email customerId userAttributes'),
    },
  ],
  modifyUser: [
    { providers: [mParticle(getMParticleAuthFn('modify'))], data: fields('email customerId') },
  ],
  setFirstName: [
    { providers: bothBraze(getBrazePredefinedFn('setFirstName')), data: fields('firstName') },
  ],
  setLastName: [
    { providers: bothBraze(getBrazePredefinedFn('setLastName')), data: fields('lastName') },
  ],
  setEmail: [{ providers: bothBraze(getBrazePredefinedFn('setEmail')), data: fields('email') }],
  setDateOfBirth: [
    {
      providers: bothBraze(getBrazePredefinedFn('setDateOfBirth')),
      data: fields('year month day'),
    },
  ],
  setPhoneNumber: [
    { providers: bothBraze(getBrazePredefinedFn('setPhoneNumber')), data: fields('phoneNumber') },
  ],
  loginMethod: [{ providers: bothBraze(brazeCustomUserAttributeFn), data: fields('loginMethod') }],
  subscribeToLoyalty: [{ providers: [GTM, EnhancedBraze] }],
  pebblemarkDetailView: [{ providers: [EnhancedBraze, GTM] }],
  membershipCertificateView: [{ providers: [EnhancedBraze, GTM] }],
  vynCardRegistrationSuccess: [{ providers: [EnhancedBraze, GTM] }],
  linkedPontaPoint: [{ providers: [EnhancedBraze, GTM] }],
  linkedRakutenPoint: [{ providers: [EnhancedBraze, GTM] }],
  linkedLine: [{ providers: [EnhancedBraze, GTM] }],
});
