// The package's own stand-in: always on line.
module.exports = require('@react-native-community/netinfo/jest/netinfo-mock.js');
