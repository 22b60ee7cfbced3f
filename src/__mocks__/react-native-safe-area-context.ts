// The package's own stand-in. The real provider draws nothing until a phone has told it the insets.
module.exports = require('react-native-safe-area-context/jest/mock').default;
