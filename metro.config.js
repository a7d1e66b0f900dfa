const { getDefaultConfig } = require('expo/metro-config');
const { createServices } = require('./scripts/services.js');

const config = getDefaultConfig(__dirname);
const services = createServices();

// The page and the stand-in services share one origin. Requests for the services never reach the bundler.
config.server.enhanceMiddleware = (bundler) => (request, response, next) =>
  services(request, response, () => bundler(request, response, next));

const built = new RegExp(`^${__dirname}/(\\.cache|dist)/`);
config.resolver.blockList = [config.resolver.blockList, built].flat().filter(Boolean);

// Modules run on first use, so a screen that is never opened does not slow down the start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// The script in that folder wraps React Native's compiler for byte code.
if (process.platform !== 'win32')
  process.env.REACT_NATIVE_OVERRIDE_HERMES_DIR ??= `${__dirname}/scripts/hermes`;

// Test builds include the debug menu. They are built from the same files, so they need a cache of their own.
config.cacheVersion = [config.cacheVersion, process.env.EXPO_PUBLIC_DEBUG_MENU].filter(Boolean).join('-');

module.exports = config;
