const { WarningAggregator, withAndroidManifest } = require('expo/config-plugins');

/** Android builds get pushes only with the file that Firebase makes for the app; GOOGLE_SERVICES_FILE names it. */
module.exports = (config) => {
  const googleServicesFile = process.env.GOOGLE_SERVICES_FILE;
  if (googleServicesFile) return { ...config, android: { ...config.android, googleServicesFile } };
  return withAndroidManifest(config, (project) => {
    WarningAggregator.addWarningAndroid('pushes', 'This build gets none: GOOGLE_SERVICES_FILE is not set.');
    return project;
  });
};
