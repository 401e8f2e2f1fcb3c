const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

/** Hubs on the home's own network speak plain HTTP. Android allows that to debug builds alone unless told otherwise. */
module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:usesCleartextTraffic'] = 'true';
    return project;
  });
