const { AndroidConfig, withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

/** The layouts are made from the window's size at the start: a tablet neither turns nor splits the app. */
module.exports = (config) => {
  const upright = withInfoPlist(config, (ios) => {
    ios.modResults['UISupportedInterfaceOrientations~ipad'] = ['UIInterfaceOrientationPortrait'];
    return ios;
  });
  return withAndroidManifest(upright, (android) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:resizeableActivity'] = 'false';
    // From Android 16 on, large screens ignore that and the orientation without this.
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    application.property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
    return android;
  });
};
