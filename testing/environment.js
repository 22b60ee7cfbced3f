// Jest's React Native surroundings, with a sandbox beside them for each test file. The sandbox runs
// in plain Node, so neither React Native's globals nor a test's fake timers reach it.
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const tsx = require('tsx/cjs/api');

const { startSandbox } = tsx.require('../server/sandbox.ts', __filename);

// A worker that has nothing left to do leaves at once. Node would first take its large heap apart,
// for longer than Jest waits before it speaks of a leak. A real leak never gets here.
if (process.send) process.once('beforeExit', () => process.exit());

module.exports = class WithSandbox extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    this.sandbox = this.global.sandbox = await startSandbox();
    this.global.process.env.EXPO_PUBLIC_SANDBOX_URL = this.sandbox.url;
  }

  handleTestEvent({ name, test }) {
    if (name === 'test_start') this.sandbox.reset();
    if (name === 'test_done') test.errors.push(...this.global.takeComplaints());
  }

  async teardown() {
    await this.sandbox?.stop();
    await super.teardown();
  }
};
