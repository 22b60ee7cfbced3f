// The phone stands where the servers do, as in the journeys: elsewhere their days differ for hours.
process.env.TZ = 'Asia/Dhaka';

module.exports = {
  preset: 'jest-expo/android',
  testEnvironment: '<rootDir>/testing/environment.js',
  roots: ['<rootDir>/src', '<rootDir>/server', '<rootDir>/tools'],
  workerIdleMemoryLimit: '1000MB', // else the workers hold 13 GB together at the end
  testTimeout: 120000, // with a cold cache the first test of a file compiles the app
  resolver: 'react-native-worklets/jest/resolver',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/testing/setup.js'],
  moduleNameMapper: {
    '^axios$': '<rootDir>/node_modules/axios/dist/node/axios.cjs', // real HTTP from Node
  },
  transformIgnorePatterns: [
    '/node_modules/(?!(react-native|@react-native|@react-navigation|expo|@expo|@noble|mobx|nitro-|standard-navigation|@native-html|stringify-entities|character-entities))',
    '/node_modules/react-native-reanimated/plugin/',
    '/node_modules/@react-native/babel-preset/',
  ],
};
