const { withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

/** On both systems `canOpenURL` only works for schemes that the app has declared. */
module.exports = (config, schemes) => {
  const named = withInfoPlist(config, (ios) => {
    ios.modResults.LSApplicationQueriesSchemes = schemes;
    return ios;
  });
  return withAndroidManifest(named, (android) => {
    const intents = schemes.map((scheme) => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    android.modResults.manifest.queries[0].intent.push(...intents);
    return android;
  });
};
