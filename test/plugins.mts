import { createRequire } from 'node:module';

import { transformAsync } from '@babel/core';
import type { Plugin } from 'vite';

const require = createRequire(import.meta.url);

/** Images and fonts that libraries import become their own file names. */
export function assets() {
  return {
    name: 'assets',
    enforce: 'pre',
    resolveId: (id: string) =>
      /\.(png|jpe?g|gif|webp|ttf|otf|woff2)$/.test(id) ? `\0asset:${id.split('/').pop()}.js` : undefined,
    load: (id: string) =>
      id.startsWith('\0asset:') ? `export default ${JSON.stringify(id.slice(7, -3))}` : undefined,
  } satisfies Plugin;
}

const usesWorklets = /['"]worklet['"]|use(Animated|Derived|FrameCallback)|runOn(UI|JS)|Gesture\./;

/** Reanimated throws without its Babel plugin; only files that use worklets pay for Babel. */
export function worklets() {
  return {
    name: 'worklets',
    enforce: 'pre',
    async transform(code: string, id: string) {
      const file = id.replace(/\?.*/, '');
      if (!/\.[jt]sx?$/.test(file) || !usesWorklets.test(code)) return;
      if (/react-native-(worklets|reanimated)\/lib/.test(file)) return;
      const result = await transformAsync(code, {
        filename: file,
        babelrc: false,
        configFile: false,
        sourceMaps: true,
        parserOpts: {
          plugins: file.endsWith('.ts')
            ? ['typescript']
            : file.endsWith('.tsx')
              ? ['typescript', 'jsx']
              : ['jsx'],
        },
        plugins: [require.resolve('react-native-worklets/plugin')],
      });
      return result?.code ? { code: result.code, map: result.map as never } : undefined;
    },
  } satisfies Plugin;
}
