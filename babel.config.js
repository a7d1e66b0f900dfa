// A module runs when it is first used, in the app and in tests alike: what nobody opens costs the start nothing. The
// bundler sees to that by itself, in less code; here it is done for the tests.
// The testing library adds its hooks while it loads, and so do the fixtures that use it.
const isLazy = (module) => !/^@testing-library\/|\.fixture$/.test(module);

module.exports = (api) => {
  const isTest = api.env('test');
  return { presets: [['babel-preset-expo', isTest ? { lazyImports: isLazy } : {}]] };
};
