const { withAppDelegate } = require('expo/config-plugins');

const DELEGATE = 'class ReactNativeDelegate: ExpoReactNativeFactoryDelegate {\n';
const CONTROLLER = `// Answers for itself: react-native-screens would let a screen do it, and the clock would always be black.
class RootViewController: ExpoRootViewController {
  override var childForStatusBarStyle: UIViewController? { nil }
}

${DELEGATE}  override func createRootViewController() -> UIViewController { RootViewController() }

`;

/** Makes React Native's `StatusBar` work on iPhones. */
module.exports = (config) =>
  withAppDelegate(config, (ios) => {
    const { contents } = ios.modResults;
    if (contents.includes(CONTROLLER)) return ios;
    if (!contents.includes(DELEGATE))
      throw new Error('AppDelegate no longer has a ReactNativeDelegate to create the root controller.');
    ios.modResults.contents = contents.replace(DELEGATE, CONTROLLER);
    return ios;
  });
