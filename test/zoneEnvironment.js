// The usual test environment with an additional `setTimeZone(name)`, for tests of calendar days across a clock change.
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env.js');

module.exports = class ZoneEnvironment extends ReactNativeEnvironment {
  constructor(...given) {
    super(...given);
    this.zoneBefore = process.env.TZ;
    // Each test has its own copy of `process.env`. Changing that copy does not affect the clock.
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
