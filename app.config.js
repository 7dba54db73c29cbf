// The native projects' config that depends on the deployment settings; everything else is in app.json.
const { readDeployment } = require('./scripts/deployment.cjs');

/** The https URLs that open the app: invitations and wayfinding. Account activation stays on the website. */
function linksOf({ DYNAMIC_LINK_PREFIX, WEB_SITE_URL, CONTENTFUL }) {
  const sites = [WEB_SITE_URL, CONTENTFUL.SVR.BASE_URL, CONTENTFUL.MCR.BASE_URL];
  const pages = [...new Set(sites)]
    .filter((site) => site.startsWith('https://'))
    .map((site) => new URL(`${site.replace(/\/$/, '')}/about-us`));
  return [
    { host: DYNAMIC_LINK_PREFIX },
    ...pages.map(({ host, pathname }) => ({ host, pathPrefix: pathname })),
  ];
}

const firebasePlugins = [
  './scripts/phone/startFirebase.cjs',
  ['@react-native-firebase/app', { ios: { disableSPM: true } }],
  '@react-native-firebase/crashlytics',
];

module.exports = ({ config }) => {
  const { settings } = readDeployment(__dirname);
  const { BUNDLE_IDENTIFIER, FIREBASE_FILES } = settings;
  const links = linksOf(settings);
  const buildProperties = {
    // The sandbox speaks plain http, which Android otherwise allows in debug builds alone.
    android: { usesCleartextTraffic: process.env.SANDBOX === '1' },
    ios: FIREBASE_FILES ? { useFrameworks: 'static' } : {},
  };
  return {
    ...config,
    scheme: BUNDLE_IDENTIFIER,
    ios: {
      ...config.ios,
      bundleIdentifier: BUNDLE_IDENTIFIER,
      associatedDomains: [...new Set(links.map(({ host }) => `applinks:${host}`))],
      googleServicesFile: FIREBASE_FILES?.ios,
    },
    android: {
      ...config.android,
      package: BUNDLE_IDENTIFIER,
      // One filter each: within a filter every host would go with every path.
      intentFilters: links.map((link) => ({
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: [{ scheme: 'https', ...link }],
      })),
      googleServicesFile: FIREBASE_FILES?.android,
    },
    plugins: [
      ...config.plugins,
      ['expo-build-properties', buildProperties],
      ...(FIREBASE_FILES ? firebasePlugins : []),
    ],
  };
};
