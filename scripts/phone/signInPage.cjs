/**
 * Adds Kotlin to MainActivity that goes through the app's own tasks at its start and removes those
 * that the web browser module's proxy activity began.
 */
const { withMainActivity } = require('expo/config-plugins');

const START = 'super.onCreate(null)\n  }\n';
const CLOSE = `// The page of a sign-in that ended with the app can sign nobody in, but would come back in place of a new one.
    // This throws if the page closes by itself meanwhile.
    runCatching {
      for (task in getSystemService(android.app.ActivityManager::class.java).appTasks) {
        val opener = task.taskInfo?.baseIntent?.component?.className
        if (opener == "expo.modules.webbrowser.BrowserProxyActivity") task.finishAndRemoveTask()
      }
    }
    `;

/** Lets a guest sign in whose Android has ended the app while she read the code in her mail. */
module.exports = (config) =>
  withMainActivity(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes(CLOSE)) return android;
    if (!contents.includes(START))
      throw new Error(
        'MainActivity no longer ends onCreate with "super.onCreate(null)", to close old pages before.',
      );
    // The pages are closed before super.onCreate runs. START stays whole, so newLinks.cjs can use
    // the same place in either order.
    android.modResults.contents = contents.replace(START, CLOSE + START);
    return android;
  });
