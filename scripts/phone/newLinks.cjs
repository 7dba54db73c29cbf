/**
 * Patches the text of the generated MainActivity, so it depends on the exact wording of the
 * template's onCreate.
 */
const { withMainActivity } = require('expo/config-plugins');

/**
 * Includes the brace that ends onCreate, so that KEEP lands after the method but within the class.
 */
const START = 'super.onCreate(null)\n  }\n';
const FORGET = `// Android restores the app with the intent that first opened it, and the app would follow its old link again.
    val isRestored = savedInstanceState != null ||
      intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (isRestored) intent.data = null
    `;
const KEEP = `
  // A link that restores the app arrives here, before any JavaScript runs: the start then finds it in the intent.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/** Makes a restored Android app follow the link that was touched now, if any, and not the one of its first start. */
module.exports = (config) =>
  withMainActivity(config, (android) => {
    const { contents } = android.modResults;
    if (contents.includes(FORGET)) return android;
    if (!contents.includes(START))
      throw new Error(
        'MainActivity no longer ends onCreate with "super.onCreate(null)", to forget old links before.',
      );
    // The old link has to go before super.onCreate runs. START stays whole, so signInPage.cjs
    // finds it too, whichever comes first.
    android.modResults.contents = contents.replace(START, FORGET + START + KEEP);
    return android;
  });
