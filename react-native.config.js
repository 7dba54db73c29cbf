const { readDeployment } = require('./scripts/deployment.cjs');

// Without its service files Firebase would crash the app at startup, so it is only linked when they are configured.
const unlinked = readDeployment(__dirname).settings.FIREBASE_FILES
  ? []
  : ['app', 'analytics', 'crashlytics', 'remote-config'];

module.exports = {
  dependencies: Object.fromEntries(
    unlinked.map((name) => [`@react-native-firebase/${name}`, { platforms: { ios: null, android: null } }]),
  ),
};
