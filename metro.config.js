const { getDefaultConfig } = require('expo/metro-config');

const { version } = require('./package.json');
const sideBySide = require('./scripts/sideBySide');
const wholeChunks = require('./scripts/wholeChunks');

const config = getDefaultConfig(__dirname);

// Settings and the version are written into the files that read them, and what an earlier build has kept holds those of that build.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([version, ...settings.sort()]);

// A file runs when something in it is first used, not when the app starts: most screens are never opened.
// What every file uses anyway is looked up once a file.
config.transformer.getTransformOptions = async () => ({
  transform: {
    experimentalImportSupport: true,
    inlineRequires: true,
    nonInlinedRequires: ['react', 'react/jsx-runtime', 'react/compiler-runtime', 'react-native'],
  },
});

// What stands in parentheses browsers compile while the file still comes, and not when the app first waits for it.
config.transformer.minifierConfig.output.wrap_func_args = true;

const { customSerializer } = config.serializer;
config.serializer.customSerializer = async (...bundle) => {
  const build = await customSerializer(...wholeChunks(...bundle));
  return bundle[2].transformOptions.platform === 'web' ? sideBySide(build) : build;
};

module.exports = config;
