// Makes modules in tests run on first use, as they do in the app, where the bundler sees to it (`metro.config.js`). The
// testing library and the fixtures that use it register hooks while they load, so they must load eagerly.
const isLazy = (module) => !/^@testing-library\/|\.fixture$/.test(module);

module.exports = (api) => {
  const isTest = api.env('test');
  return { presets: [['babel-preset-expo', isTest ? { lazyImports: isLazy } : {}]] };
};
