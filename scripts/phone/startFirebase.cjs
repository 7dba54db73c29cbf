const { withAppDelegate } = require('expo/config-plugins');

const FIRST_LINE = 'let delegate = ReactNativeDelegate()';
const START = 'FirebaseApp.configure()';

/** Firebase's own plugin cannot insert its start call into a scene-based AppDelegate. Remove this once it can. */
module.exports = (config) =>
  withAppDelegate(config, (ios) => {
    const { contents } = ios.modResults;
    if (contents.includes(START)) return ios;
    if (!contents.includes(FIRST_LINE))
      throw new Error(`AppDelegate has no "${FIRST_LINE}" to start Firebase before.`);
    ios.modResults.contents = contents.replace(FIRST_LINE, `${START}\n    ${FIRST_LINE}`);
    return ios;
  });
