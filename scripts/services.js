const { readdirSync, statSync } = require('node:fs');
const { join } = require('node:path');

const folder = join(__dirname, '../services');

const newest = (path) =>
  Math.max(
    ...readdirSync(path, { withFileTypes: true }).map((entry) => {
      const inner = join(path, entry.name);
      return entry.isDirectory() ? newest(inner) : statSync(inner).mtimeMs;
    }),
  );

/** Creates the middleware of the stand-in services. Changes to their files apply from the next request on. */
exports.createServices = () => {
  require('tsx/cjs/api').register();
  let loadedAt = 0;
  let services;
  let state;

  const load = () => {
    const changed = newest(folder);
    if (changed <= loadedAt) return;
    for (const file of Object.keys(require.cache)) if (file.startsWith(folder)) delete require.cache[file];
    services = require(folder);
    // The state survives a reload, so that open pages continue to work.
    state ??= new services.ServiceState();
    loadedAt = changed;
  };

  return (request, response, next) => {
    try {
      load();
    } catch (error) {
      console.error('services: failed to load, any earlier version stays in use:', error.message);
      if (!services) return next();
    }
    return services.serviceMiddleware(request, response, next, state);
  };
};
