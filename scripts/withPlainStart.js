const { AndroidConfig, withAndroidStyles } = require('expo/config-plugins');

/** Until the app draws itself, Android shows the plain ground of the phone's colour scheme: the template has a picture of its own there. */
module.exports = (config) =>
  withAndroidStyles(config, (project) => {
    const background = {
      parent: { name: 'Theme.App.SplashScreen', parent: 'AppTheme' },
      name: 'android:windowBackground',
      value: '?android:colorBackground',
      add: true,
    };
    return { ...project, modResults: AndroidConfig.Styles.assignStylesValue(project.modResults, background) };
  });
