/**
 * Checks the theme as different countries and platforms get it. `themeOf` sets the build's tenant,
 * loads the theme modules into a registry of their own and merges their exports, so that two looks
 * can be compared within one test. The tests then read faces, style sheets and scaled measures
 * from the result.
 */
type Fonts = typeof import('./fonts');
type Styles = typeof import('./appStyles');
type Scale = typeof import('./scale');

/** The theme as the build for a country loads it on a phone. */
const themeOf = (tenant: string, os: 'ios' | 'android' = 'ios'): Fonts & Styles & Scale => {
  // Has to come before the modules are required, because the brand look is settled while they
  // load.
  globalThis.__VYN_BUILD__ = { TENANT_CODE: tenant };
  let theme!: Fonts & Styles & Scale;
  jest.isolateModules(() => {
    // This must be the `react-native` of the isolated registry, the one the theme modules will
    // get; changing an outer import would not reach them.
    const { Platform } = jest.requireActual<typeof import('react-native')>('react-native');
    Platform.OS = os;
    // Using `in` respects a platform entry that is present but undefined, instead of falling
    // through to `default`.
    Platform.select = (values: Record<string, unknown>) =>
      (os in values ? values[os] : values.default) as never;
    theme = {
      ...jest.requireActual<Fonts>('./fonts'),
      ...jest.requireActual<Styles>('./appStyles'),
      ...jest.requireActual<Scale>('./scale'),
    };
  });
  return theme;
};

// The global outlives the isolated modules, so it is cleared here to keep a tenant from leaking
// into the next test.
afterEach(() => {
  globalThis.__VYN_BUILD__ = undefined;
});

// For `th` the language changes all three faces, whereas the last row shows the new brand keeping
// its own even in Thai.
test.each([
  // tenant, language (none: before it is known), heading, bold, regular
  ['th', undefined, 'BrandCondensed-Bold', 'BrandSans-Bold', 'BrandSans-Regular'],
  ['th', 'th-TH', 'BrandThai-Bold', 'BrandThai-Bold', 'BrandThai-Regular'],
  ['th', 'en-US', 'BrandCondensed-Bold', 'BrandSans-Bold', 'BrandSans-Regular'],
  ['ca', 'fr-CA', 'BrandCondensed-Bold', 'BrandSans-Bold', 'BrandSans-Regular'],
  ['au', 'th-TH', 'MSBrenvaleDisplay-Heavy', 'BrandSans-Bold', 'MSBrenvaleSans-Light'],
])('the faces of %s in %s', (tenant, language, heading, bold, regular) => {
  const theme = themeOf(tenant);
  if (language) theme.setLang(language);
  expect(theme.fontFamily()).toEqual({ fontFamily: heading });
  expect(theme.fontFamilyBody()).toEqual({ fontFamily: bold });
  expect(theme.BrandSansRegular()).toEqual({ fontFamily: regular });
  expect(theme.isNewBrandFontActive()).toBe(tenant === 'au');
});

test('the styles of the new brand look change nothing elsewhere', () => {
  const elsewhere = themeOf('za');
  const styles = Object.entries(elsewhere).filter(
    ([name]) => /^(new|textCap)/.test(name) && !/(Fonts|Props)$/.test(name),
  );
  // Without a fixed count the loop below would also pass if the filter matched nothing. A new
  // guarded style has to raise this number.
  expect(styles).toHaveLength(21);
  for (const [, style] of styles) expect(style).toEqual({});

  const { newBody1VerySmall, newButtonTextStyle } = themeOf('au');
  expect(newBody1VerySmall).toMatchObject({ fontSize: 12, lineHeight: 18 });
  expect(newButtonTextStyle).toMatchObject({ fontFamily: 'MSBrenvaleSerif-HeavyItalic' });
});

test('one style sheet in two looks', () => {
  const standard = themeOf('in');
  const renewed = themeOf('au');
  // Comparing arrays checks the order of the names too, not just that both looks have the same
  // ones.
  expect(Object.keys(renewed.appStyles)).toEqual(Object.keys(standard.appStyles));
  expect(Object.keys(standard.appStyles)).toHaveLength(92);

  expect(standard.appStyles.redButton.borderRadius).toBe(standard.scaledWidth(66));
  expect(renewed.appStyles.redButton.borderRadius).toBe(4);
  expect(standard.appStyles.h1.fontSize).toBe(42);
  expect(renewed.appStyles.h1.fontSize).toBe(renewed.headingXXL.fontSize);
  expect(renewed.appStyles.d_h6).toMatchObject({ ...renewed.body1MDBold, color: '#202124' });
});

test('headings leave Thai the room for its signs above the letters', () => {
  const { body_medium_r, d_h3, h1 } = themeOf('th').appStyles;
  // The same `d_h3` has a line height of 24 for `jp`, and `h1` sets none at all.
  expect([d_h3.lineHeight, body_medium_r.lineHeight, h1.lineHeight]).toEqual([36, 24, undefined]);
  expect(themeOf('jp').appStyles.d_h3.lineHeight).toBe(24);
});

test.each([
  ['android', 30, '300', 0],
  ['ios', undefined, '500', 20],
] as const)('what differs on %s', (os, lineHeight, fontWeight, barTop) => {
  const { appStyles } = themeOf('ca', os);
  expect(appStyles.h5.lineHeight).toBe(lineHeight);
  expect(appStyles.label_ctatext.fontWeight).toBe(fontWeight);
  expect(appStyles.progressBarContainer.top).toBe(barTop);
});

test('the design width spans the window', () => {
  const { deviceWidth, scaledWidth } = themeOf('jp');
  // 375 * width / 375 gives the width back.
  expect(scaledWidth(375)).toBe(deviceWidth);
});
