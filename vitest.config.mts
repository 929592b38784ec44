import { readFileSync } from 'node:fs';

import { defineConfig } from 'vitest/config';

import { settings } from './src/config/settings.ts';
import { assets, babel } from './test/plugins.mts';

const extra = Object.fromEntries(
  Object.entries(settings).map(([name, setting]) => [name, setting.development]),
);
const define = {
  __DEV__: 'true',
  'process.env.EXPO_OS': '"web"',
  'process.env.APP_MANIFEST': JSON.stringify(JSON.stringify({ extra })), // as Expo's bundler does
};
const extensions = ['.web.tsx', '.web.ts', '.web.mjs', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];
const mainFields = ['browser', 'module', 'main'];

// Libraries are written for Metro (JSX in .js, imports without extensions), so they are bundled
// once into node_modules/.vite. These have no code that a browser test could load:
const leaveOut =
  /^(react-native|@expo\/metro-runtime|expo-build-properties|react-native-nitro-modules)$|datetime|firebase|google-signin|fbsdk|sentry|smartlook|mixpanel|recaptcha|quick-crypto|metamask/;
const { dependencies } = JSON.parse(readFileSync('package.json', 'utf8')) as {
  dependencies: Record<string, string>;
};

export default defineConfig({
  define,
  plugins: [assets(), babel()],
  resolve: {
    alias: [
      { find: /^react-native$/, replacement: 'react-native-web' },
      {
        find: '@react-native/assets-registry/registry',
        replacement: 'react-native-web/dist/modules/AssetRegistry',
      },
    ],
    extensions,
    mainFields,
  },
  test: {
    isolate: false,
    testTimeout: 20_000, // a busy machine takes its time
    hookTimeout: 60_000,
    setupFiles: ['./test/setup.ts'],
    deps: {
      optimizer: {
        client: {
          enabled: true,
          include: [
            ...Object.keys(dependencies).filter((name) => !leaveOut.test(name)),
            'react/jsx-runtime',
            'react/jsx-dev-runtime',
            'react-dom/client',
            'react-dom/test-utils',
            '@testing-library/react',
          ],
          rolldownOptions: {
            plugins: [assets(), babel()],
            resolve: { extensions, mainFields },
            moduleTypes: { '.js': 'jsx' },
            transform: { define },
            shimMissingExports: true,
          },
        },
      },
    },
    projects: [
      {
        extends: true,
        test: { name: 'logic', include: ['{src,backend,scripts,config}/**/*.test.ts'], environment: 'node' },
      },
      { extends: true, test: { name: 'ui', include: ['src/**/*.test.tsx'], environment: 'happy-dom' } },
    ],
  },
});
