import environment from '@/config/environment';

/** A copy of a CMS query that asks for the current language. */
export function appendLocaleInCMSRequest<Query extends object>(
  query: Query,
): Query & { locale?: string } {
  const { language } = environment.envVars;
  return language ? { ...query, locale: language } : { ...query };
}
