import { defineConfig } from 'oxlint';

/** From the outside in: a folder imports only from those after it. */
const layers = [
  'start',
  'navigation',
  'screens',
  'components',
  'baseComponents',
  'store',
  'wallet-core',
  'api',
  'platform',
];
const innermost = ['utils', 'config', 'locales'];

/** Leaves that anything may call: they know no screen. */
const leaves = ['!**/navigation/navigation', '!**/navigation/routeNames', '!**/navigation/routeParams'];

/** Devices and vendors stand behind modules of our own, each with a stand-in for the browser. */
const vendors = [
  '@google-cloud/*',
  '@growthbook/*',
  '@react-native-async-storage/*',
  '@react-native-community/netinfo',
  '@react-native-firebase/*',
  '@react-native-google-signin/*',
  '@sentry/*',
  'expo-apple-authentication',
  'expo-application',
  'expo-camera',
  'expo-clipboard',
  'expo-crypto',
  'expo-device',
  'expo-document-picker',
  'expo-file-system',
  'expo-haptics',
  'expo-image-manipulator',
  'expo-image-picker',
  'expo-localization',
  'expo-media-library',
  'expo-notifications',
  'expo-paste-input',
  'expo-secure-store',
  'expo-video',
  'expo-web-browser',
  'mixpanel-react-native',
  'react-native-fbsdk-next',
  'react-native-image-crop-picker',
  'react-native-mmkv',
  'react-native-smartlook-analytics',
  'react-native-webview',
];

/** Their second generation, in `baseComponents/v4.5`, is what new screens are made of. */
const firstGeneration = [
  'Button/Button',
  'Button/Button{Component,Raise,Wrapper}',
  'Checkbox/Checkbox',
  'Input/{PasswordInput,SearchInput,TextArea,TextInput}',
  'Radio/Radio',
  'Text/TextComponent',
  'Toggle/Toggle',
].map((control) => `**/baseComponents/${control}`);

const restrict = (outer: string[], packages: string[], controls: string[] = []) => ({
  'no-restricted-imports': [
    'error',
    {
      patterns: [
        ...(outer.length
          ? [
              {
                group: [...outer.map((folder) => `**/${folder}/**`), ...leaves],
                message: 'This folder lies further in: let the outer one call it, or declare a port.',
              },
            ]
          : []),
        ...(packages.length
          ? [{ group: packages, message: 'Call it through a module of src/platform.' }]
          : []),
        ...(controls.length
          ? [{ group: controls, message: 'New screens take the control of baseComponents/v4.5.' }]
          : []),
      ],
    },
  ] as never,
});

export default defineConfig({
  plugins: ['typescript', 'import', 'react', 'unicorn', 'oxc', 'vitest'],
  jsPlugins: ['./scripts/lint/classNames.ts'],
  categories: { correctness: 'error' },
  ignorePatterns: ['dist', 'android', 'ios'],
  rules: {
    'classes/known': 'error',
    'import/no-cycle': ['error', { ignoreTypes: true }],
    'no-unused-vars': [
      'error',
      { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true },
    ],
    'react/exhaustive-deps': 'off', // the compiler knows better what an effect needs
    'react/rules-of-hooks': 'error',
    'typescript/no-floating-promises': 'error',
    'typescript/no-misused-promises': ['error', { checksVoidReturn: false }],
  },
  overrides: [
    { files: ['src/**'], rules: restrict([], vendors) },
    ...layers.map((layer, place) => ({
      files: [`src/${layer}/**`],
      rules: restrict(layers.slice(0, place), layer === 'platform' ? [] : vendors),
    })),
    {
      files: ['src/screens/**'],
      // The notification centre was drawn with the first generation.
      excludeFiles: ['src/screens/notification/**'],
      rules: restrict(['start', 'navigation'], vendors, firstGeneration),
    },
    ...innermost.map((layer) => ({ files: [`src/${layer}/**`], rules: restrict(layers, vendors) })),
    // A page of its own, with a style sheet.
    { files: ['backend/editor/**'], rules: { 'classes/known': 'off' } },
    // Features act on each other through their stores, in circles where the features do.
    {
      files: ['src/screens/**', 'src/store/content/**', 'src/store/groups/**', 'src/store/session/**'],
      rules: { 'import/no-cycle': 'off' },
    },
    {
      files: ['**/*.test.ts', '**/*.test.tsx', '**/*.stories.tsx', 'src/storybook/**'],
      rules: { 'no-restricted-imports': 'off' },
    },
  ],
});
