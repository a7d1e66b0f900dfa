// What no phone runs (`metro.config.js`). Whoever needs it after all is told by name.
module.exports = function LeftOutByMetroConfig() {
  throw new Error('metro.config.js leaves this module out of the phone’s script');
};
