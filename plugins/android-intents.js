const { withMainActivity } = require('expo/config-plugins');

const before = 'super.onCreate(null)\n  }\n';
const after = `val isFromHistory = (intent.flags and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = android.content.Intent() // it was followed before
    ${before}
  // React Native looks for a link, and Firebase for a tapped push, in the activity's own intent.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`;

/**
 * Android often ends an app that nobody looks at. Whoever then taps a link or a push gets the activity back with the
 * intent that once started it, and the new one afterwards, before any script can hear of it. Whoever returns by the list of
 * recent apps gets the old one alone, also after the phone was switched off.
 */
module.exports = (config) =>
  withMainActivity(config, (mod) => {
    const { contents } = mod.modResults;
    if (contents.includes('override fun onNewIntent')) return mod; // other plugins write between these lines
    if (!contents.includes(before)) throw new Error('MainActivity.kt has changed: no place for intents');
    mod.modResults.contents = contents.replace(before, () => after);
    return mod;
  });
