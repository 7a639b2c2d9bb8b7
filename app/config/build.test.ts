/**
 * Checks which source of a build key wins, the hosting page or the build itself, and that
 * `app.config` refuses an unknown environment. The cases change shared state and then load the
 * module afresh, because `build.ts` works out `TENANT_CODE` once, while it loads.
 */
const mockBuilt: Record<string, string> = { TENANT_CODE: 'ca' };
jest.mock('expo-constants', () => ({ expoConfig: { extra: { build: mockBuilt } } }));

afterEach(() => {
  globalThis.__VYN_BUILD__ = undefined;
});

test.each([
  ['DEV', { environment: 'QA', country: 'jp' }],
  ['PROD', { environment: 'PROD', country: 'ca' }],
])('what the page around a bundle built for %s makes of it', (builtFor, expected) => {
  mockBuilt.ENVIRONMENT = builtFor;
  globalThis.__VYN_BUILD__ = { ENVIRONMENT: 'QA', TENANT_CODE: 'jp' };
  jest.resetModules();
  const { buildKey, TENANT_CODE } = jest.requireActual<typeof import('./build')>('./build');
  // Built for DEV, the page's jp wins over the built-in ca; built for PROD, ca stays.
  expect({ environment: buildKey('ENVIRONMENT'), country: TENANT_CODE }).toEqual(expected);
});

test.each([undefined, 'production', 'live'])('nothing is built for "%s"', (environment) => {
  const env = { ...process.env };
  process.env = { ...env, ENVIRONMENT: environment };
  jest.resetModules();
  expect(() => jest.requireActual('../../app.config')).toThrow('for whom the app is built');
  process.env = env;
});
