const { withAndroidManifest } = require('expo/config-plugins');

/** Android tells this app only about others that it names: the chat app, and whatever opens these schemes. */
module.exports = (config, { packages, schemes }) =>
  withAndroidManifest(config, (mod) => {
    const { manifest } = mod.modResults;
    const view = { $: { 'android:name': 'android.intent.action.VIEW' } };
    // A manifest may hold one such element only.
    const [queries = {}] = manifest.queries ?? [];
    manifest.queries = [
      {
        ...queries,
        package: [...(queries.package ?? []), ...packages.map((name) => ({ $: { 'android:name': name } }))],
        intent: [
          ...(queries.intent ?? []),
          ...schemes.map((scheme) => ({ action: [view], data: [{ $: { 'android:scheme': scheme } }] })),
        ],
      },
    ];
    return mod;
  });
