// Jest's React Native surroundings, with a sandbox beside them for each test file. The sandbox runs
// in plain Node, so neither React Native's globals nor a test's fake timers reach it.
const http = require('node:http');
const ReactNativeEnvironment = require('@react-native/jest-preset/jest/react-native-env');
const tsx = require('tsx/cjs/api');

const { startSandbox } = tsx.require('../server/sandbox.ts', __filename);

// Node looks a name up in threads, and on a busy machine requests that went out together would arrive in
// another order. Only the sandbox is asked here.
http.globalAgent.options.lookup = (_name, { all }, found) =>
  all ? found(null, [{ address: '127.0.0.1', family: 4 }]) : found(null, '127.0.0.1', 4);

// A worker that has nothing left to do leaves at once. Node would first take its large heap apart,
// for longer than Jest waits before it speaks of a leak. A real leak never gets here.
if (process.send) process.once('beforeExit', () => process.exit());

module.exports = class WithSandbox extends ReactNativeEnvironment {
  async setup() {
    await super.setup();
    // A toast that waits to fade is no leak. While tests run, the sandbox keeps the process alive.
    const { setTimeout } = this.global;
    this.global.setTimeout = (...wait) => setTimeout(...wait).unref();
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
