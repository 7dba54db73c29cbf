/**
 * Appends a rule to the app's Gradle file that marks the tasks bundling the JavaScript as never up
 * to date.
 */
const { withAppBuildGradle } = require('expo/config-plugins');

const RULE = `
// The task watches no JSON file and no environment variable, so it would reuse a bundle with other hosts and keys.
tasks.configureEach { task ->
    if (task.name ==~ /createBundle.+JsAndAssets/) task.outputs.upToDateWhen { false }
}
`;

/** Makes Gradle bundle the JavaScript anew for every release. */
module.exports = (config) =>
  withAppBuildGradle(config, (android) => {
    // A repeated run finds the rule and adds no second one.
    if (!android.modResults.contents.includes(RULE)) android.modResults.contents += RULE;
    return android;
  });
