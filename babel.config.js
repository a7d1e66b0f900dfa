// A module runs when it is first used, in the app and in tests alike: what nobody opens costs the start nothing.
// The testing library adds its hooks while it loads, and so do the fixtures that use it.
const isLazy = (module) => !/^@testing-library\/|\.fixture$/.test(module);

module.exports = (api) => {
  api.cache(true);
  return { presets: [['babel-preset-expo', { lazyImports: isLazy }]] };
};
