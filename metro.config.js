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
