// React Native draws with its new renderer, yet asks the old one for functions that both have. Phones get these.
const renderer = require('../../node_modules/react-native/Libraries/Renderer/shims/ReactFabric').default;

exports.default = {
  ...renderer,
  // React gathers changes by itself.
  unstable_batchedUpdates: (change, value) => change(value),
  unmountComponentAtNodeAndRemoveContainer: renderer.stopSurface,
};
