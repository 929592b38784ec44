import type { Page } from 'playwright-core';

type Controls = Record<string, Record<string, (...values: unknown[]) => void>>;

/** Does what a phone or a vendor would: `steer(page, 'push.tap', { data: { … } })`. See `src/platform/standIns.ts`. */
export const steer = (page: Page, control: `${string}.${string}`, ...values: unknown[]) =>
  page.evaluate(
    ([path, given]) => {
      const [name = '', action = ''] = path.split('.');
      (globalThis as unknown as { standIns: Controls }).standIns[name]![action]!(...given);
    },
    [control, values] as const,
  );
