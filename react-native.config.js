const { readDeployment } = require('./scripts/deployment.cjs');

// Without its service files Firebase would stop the app at the start, so it is not linked then.
const unlinked = readDeployment(__dirname).settings.FIREBASE_FILES
  ? []
  : ['app', 'analytics', 'crashlytics', 'remote-config'];

module.exports = {
  dependencies: Object.fromEntries(
    unlinked.map((name) => [`@react-native-firebase/${name}`, { platforms: { ios: null, android: null } }]),
  ),
};
