// The usual environment with `setTimeZone(name)`, for tests of calendar days over a change of the clocks.
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

module.exports = class ZoneEnvironment extends ReactNativeEnvironment {
  constructor(...given) {
    super(...given);
    this.zoneBefore = process.env.TZ;
    // A test's own `process.env` is a copy that the clock does not follow.
    this.global.setTimeZone = (zone) => {
      process.env.TZ = zone;
    };
  }

  async teardown() {
    if (this.zoneBefore === undefined) delete process.env.TZ;
    else process.env.TZ = this.zoneBefore;
    await super.teardown();
  }
};
