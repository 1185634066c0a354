const { testEnvironment } = require('jest-expo/jest-preset');

// In a virtual machine, a process of Node.js can need more than half a second to free its memory. Jest would then warn
// that a test has left something running. `exit` ends the process without that step.
process.once('beforeExit', () => process.exit());

module.exports = require(testEnvironment);
