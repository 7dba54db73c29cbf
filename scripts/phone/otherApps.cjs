const { withAndroidManifest, withInfoPlist } = require('expo/config-plugins');

const CAMERA = 'android.media.action.IMAGE_CAPTURE';

/**
 * An app only finds other apps for what it has declared: on both systems `canOpenURL` needs the schemes, and Android's
 * web view needs the camera, which it opens for a page's file field.
 */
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
    const camera = { action: [{ $: { 'android:name': CAMERA } }] };
    android.modResults.manifest.queries[0].intent.push(...intents, camera);
    return android;
  });
};
