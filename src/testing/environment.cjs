const { testEnvironment } = require('jest-expo/jest-preset');

// A worker of Jest can need more than half a second to free its memory at the end. Jest would then warn that a test has
// left something running. `process.exit` ends the worker without freeing the memory.
process.once('beforeExit', () => process.exit());

module.exports = require(testEnvironment);
