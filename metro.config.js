const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A file runs when something in it is first used, not when the app starts: most screens are never opened.
// What every file uses anyway is looked up once a file.
config.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: true,
    nonInlinedRequires: ['react', 'react/jsx-runtime', 'react/compiler-runtime', 'react-native'],
  },
});

module.exports = config;
