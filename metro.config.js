const { getDefaultConfig } = require('expo/metro-config');
const { createServices } = require('./scripts/services.js');

const config = getDefaultConfig(__dirname);
const services = createServices();

// The page and the stand-in services share one address: what is meant for them never reaches the bundler.
config.server.enhanceMiddleware = (bundler) => (request, response, next) =>
  services(request, response, () => bundler(request, response, next));

// What this project builds is no source of it.
const built = new RegExp(`^${__dirname}/(\\.cache|dist)/`);
config.resolver.blockList = [config.resolver.blockList, built].flat().filter(Boolean);

// What packages bring along and no phone runs: a file of `scripts/instead/` stands in its place, and `biome.json` refuses
// the imports that would need it. What an update moves comes back by itself.
const instead = [
  [/\/react-native\/Libraries\/Renderer\/shims\/ReactNative\.js$/, 'oldRenderer.js'],
  // Drawings that are read from a text, and their filters.
  [/\/react-native-svg\/src\/(xml|deprecated|fabric\/index|utils\/fetchData)\.tsx?$/, 'nothing.js'],
  [/\/react-native-svg\/src\/elements\/filters\//, 'nothing.js'],
  // Of Redux Toolkit, only what makes reducers asks for it.
  [/\/immer\/dist\//, 'nothing.js'],
];
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const [, file] = (platform !== 'web' && instead.find(([path]) => path.test(found.filePath))) || [];
  return file ? { ...found, filePath: `${__dirname}/scripts/instead/${file}` } : found;
};

// A module runs when it is first used, so a screen that nobody opens costs the start nothing.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// Byte code is made by the script there, which starts React Native's compiler.
if (process.platform !== 'win32')
  process.env.REACT_NATIVE_OVERRIDE_HERMES_DIR ??= `${__dirname}/scripts/hermes`;

// A test build has the debug menu: the same files, built differently.
config.cacheVersion = [config.cacheVersion, process.env.EXPO_PUBLIC_DEBUG_MENU].filter(Boolean).join('-');

module.exports = config;
