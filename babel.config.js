module.exports = (api) => {
  api.cache(true);
  return {
    // Exports become plain fields: shorter, and quicker to read, than the getters of a bundle.
    presets: [['babel-preset-expo', { disableImportExportTransform: false }]],
    // Tests have no bundle to fetch the rest from: `import()` answers with the file itself.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
