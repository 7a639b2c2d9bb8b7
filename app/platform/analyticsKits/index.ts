export * from './appsFlyer';
export * from './branch';
export * from './googleAnalytics';
export * from './mParticle';
