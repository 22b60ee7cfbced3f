// The package's own stand-in: plain views, and no keyboard.
module.exports = require('react-native-keyboard-controller/jest');
