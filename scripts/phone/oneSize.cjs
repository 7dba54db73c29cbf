const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

/**
 * Layouts use the window size at startup, so tablets must not rotate the app or show it in split screen. They are made
 * for English, so Android must not mirror them on phones in Arabic or Hebrew; iOS does that only for translated apps.
 */
module.exports = (config) => {
  const upright = withInfoPlist(config, (ios) => {
    ios.modResults['UISupportedInterfaceOrientations~ipad'] = ['UIInterfaceOrientationPortrait'];
    return ios;
  });
  return withAndroidManifest(upright, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:resizeableActivity'] = 'false';
    application.$['android:supportsRtl'] = 'false';
    // From Android 16 on, large screens ignore `resizeableActivity` and the orientation unless this is set.
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    application.property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
    return android;
  });
};
