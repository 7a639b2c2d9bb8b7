/** Where events can go. Country records, consent and the event catalogue use these names. */
export const AnalyticsProviders = {
  GA4: 'GA4',
  GTM: 'GTM',
  /** One event for each item of a payload. */
  Braze: 'Braze',
  /** One event with the whole payload. */
  EnhancedBraze: 'EnhancedBraze',
  Branch: 'Branch',
  MParticle: 'MParticle',
  Facebook: 'Facebook',
  FullStory: 'FullStory',
  AppFlyer: 'AppFlyer',
} as const;
export type AnalyticsProvider = keyof typeof AnalyticsProviders;

/**
 * Where links into the app can come from.
 * @public
 */
export const DeepLinkProviders = {
  Firebase: 'Firebase',
  Branch: 'Branch',
  MParticleBranchKit: 'MParticleBranchKit',
  Universal: 'Universal',
  AppFlyer: 'AppFlyer',
} as const;

/**
 * What the marketing platform's external id of a customer can be.
 * @public
 */
export const BrazeExternalIds = {
  MParticleId: 'MParticleId',
  PhoneNumber: 'PhoneNumber',
  CustomerId: 'CustomerId',
} as const;
