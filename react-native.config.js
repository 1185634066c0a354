// The session recorder can only be built if its plugin has prepared the phone projects. Otherwise, it isn't linked.
const recorder = process.env.TAVO_SESSION_RECORDING_ORG ? {} : { platforms: { android: null, ios: null } };

module.exports = { dependencies: { '@fullstory/react-native': recorder } };
