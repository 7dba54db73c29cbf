/**
 * Inserts Kotlin into MainApplication that has React Native's network module build its OkHttp
 * client without retries.
 */
const { withMainApplication } = require('expo/config-plugins');

const START = 'super.onCreate()';
const FACTORY = `
    // OkHttp would resend a payment whose response was lost. The app retries its reads itself.
    com.facebook.react.modules.network.OkHttpClientProvider.setOkHttpClientFactory {
      com.facebook.react.modules.network.OkHttpClientProvider.createClientBuilder(this)
        .retryOnConnectionFailure(false)
        .build()
    }`;

/** Keeps Android's HTTP client from repeating a request by itself. */
module.exports = (config) =>
  withMainApplication(config, (android) => {
    const { contents } = android.modResults;
    // Without this error, a changed template would leave the retries on unnoticed.
    if (!contents.includes(START))
      throw new Error(`MainApplication has no "${START}" to set the HTTP client after.`);
    // START stays in the text, so it is FACTORY that tells whether this has been done.
    if (!contents.includes(FACTORY)) android.modResults.contents = contents.replace(START, START + FACTORY);
    return android;
  });
