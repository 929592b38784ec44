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
const worklets = require.resolve('react-native-worklets/plugin');
const reactCompiler = require.resolve('babel-plugin-react-compiler');

/** Reanimated throws without its plugin, and the React compiler decides when a component is drawn: as in the app. */
export function babel() {
  return {
    name: 'babel',
    enforce: 'pre',
    async transform(code: string, id: string) {
      const file = id.replace(/\?.*/, '');
      if (!/\.[jt]sx?$/.test(file) || /react-native-(worklets|reanimated)\/lib/.test(file)) return;
      const isOwn = !/node_modules|\.test\./.test(file);
      const draws = file.endsWith('.tsx') || /\buse[A-Z]\w*\(/.test(code);
      const plugins = [
        ...(isOwn && draws ? [reactCompiler] : []),
        ...(usesWorklets.test(code) ? [worklets] : []),
      ];
      if (plugins.length === 0) return; // they cost time
      const syntax = file.endsWith('.ts')
        ? (['typescript'] as const)
        : file.endsWith('.tsx')
          ? (['typescript', 'jsx'] as const)
          : (['jsx'] as const);
      const result = await transformAsync(code, {
        filename: file,
        babelrc: false,
        configFile: false,
        sourceMaps: true,
        parserOpts: { plugins: [...syntax] },
        plugins,
      });
      return result?.code ? { code: result.code, map: result.map as never } : undefined;
    },
  } satisfies Plugin;
}
