module.exports = (api) => {
  api.cache(true);
  return {
    // Exports become plain fields, which are shorter and faster than a bundle's getters.
    presets: [['babel-preset-expo', { disableImportExportTransform: false }]],
    // Tests have no bundle from which to load parts, so `import()` returns the file itself.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
