const { getSentryExpoConfig } = require('@sentry/react-native/metro');
const { getConfig } = require('expo/config');

// In a terminal, Metro calls this function, which Node.js 20 lacks.
Promise.withResolvers ??= () => {
  const resolvers = {};
  const promise = new Promise((resolve, reject) => Object.assign(resolvers, { resolve, reject }));
  return { promise, ...resolvers };
};

// Gives each exported script and its source map a common ID, so that crash reports can be read.
const config = getSentryExpoConfig(__dirname, {
  // In browsers and during development, errors only go to the console.
  injectReleaseForWeb: false,
  enableSourceContextInDevelopment: false,
});

// In browsers, the scanner for QR codes and barcodes is a WebAssembly file.
config.resolver.assetExts.push('wasm');

// A feature's code is evaluated when it is first opened, not at start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The settings are compiled into the code, so each combination of settings needs its own cache. `getConfig` may return
// the settings from before Expo read `.env`, so the environment counts too.
config.cacheVersion = JSON.stringify([
  getConfig(__dirname).exp.extra,
  Object.entries(process.env).filter(([name]) => name.startsWith('TAVO_')),
]);

module.exports = config;
