const { withAndroidManifest } = require('expo/config-plugins');

const text = (element) => JSON.stringify(element);
const merged = (known = [], added) => [
  ...known,
  ...added.filter((element) => !known.some((other) => text(other) === text(element))),
];

/** Android tells this app only about others that it names: the chat app, and whatever opens these schemes. */
module.exports = (config, { packages, schemes }) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const view = { $: { 'android:name': 'android.intent.action.VIEW' } };
    const names = packages.map((name) => ({ $: { 'android:name': name } }));
    const intents = schemes.map((scheme) => ({
      action: [view],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    // A manifest may hold one such element only.
    const [queries = {}] = manifest.queries ?? [];
    manifest.queries = [
      { ...queries, package: merged(queries.package, names), intent: merged(queries.intent, intents) },
    ];
    return mod;
  });
