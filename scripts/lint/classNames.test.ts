import { RuleTester } from 'oxlint/plugins-dev';
import { describe, it } from 'vitest';

import classNames from './classNames.ts';

RuleTester.describe = describe;
RuleTester.it = it;

const tsx = (code: string) => ({ code, filename: 'View.tsx' });
const wrong = (code: string, ...names: string[]) => ({
  ...tsx(code),
  errors: names.map((name) => `There is no class "${name}".`),
});

new RuleTester().run('known', classNames.rules.known as never, {
  valid: [
    tsx(`<View className="flex-row px-large -mt-2" />`),
    tsx(`<View className={kind === 'nothing' ? 'p-base' : 'p-small'} classNameIcon={isWide && 'w-full'} />`),
    tsx(`<div className="of-a-style-sheet" />`),
    tsx('cx(`p-base ${isWide ? "w-full" : ""} bg-white`, className)'),
    tsx(`mix('p-base', 'no class')`),
  ],
  invalid: [
    wrong(`<View className="p-base bg-colorNope" />`, 'bg-colorNope'),
    wrong(`<Card classNameIcon={isWide ? 'w-fulll' : 'p-huge'} />`, 'w-fulll', 'p-huge'),
    wrong('tw(`p-${size}`, isWide && "wide")', 'p-', 'wide'),
    wrong(`mix('wide', style)`, 'wide'),
  ],
});
