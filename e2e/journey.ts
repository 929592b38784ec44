import { mkdirSync } from 'node:fs';

import type { Browser, Page, Request } from 'playwright-core';

import { type Backend, start } from '../backend/server.ts';
import { serveSite } from './site.ts';

export interface Travel {
  page: Page;
  /** A backend of this journey's own, with its switches for faults. */
  backend: Backend;
  /** The address of the app. */
  url: string;
  /** Does one step and keeps a picture of what it led to. */
  step: (name: string, act: () => Promise<unknown>) => Promise<void>;
}

interface Journey {
  name: string;
  travel: (travel: Travel) => Promise<void>;
  options: JourneyOptions;
}

interface JourneyOptions {
  locale?: 'en-US' | 'vi-VN';
  /** Nobody has ever signed in on this device: the app opens with signing up. */
  isNewDevice?: boolean;
}

const journeys: Journey[] = [];

/** Declares a journey of one member through the app, in a browser of a phone's size. */
export function journey(name: string, travel: Journey['travel'], options: JourneyOptions = {}) {
  journeys.push({ name, travel, options });
}

export const allJourneys = () => journeys;

const onTheirWay = new WeakMap<Page, Set<Request>>();
/** Whether a journey's page waits for no answer. */
export const isAnswered = (page: Page) => !onTheirWay.get(page)?.size;

const isLocal = (url: string) =>
  /^(data|blob|about):|^(https?|wss?):\/\/(localhost|127\.0\.0\.1)[:/]/.test(url);

/** Returns what went wrong: nothing, when the journey was a good one. */
export async function go(browser: Browser, site: string, { name, travel, options }: Journey) {
  const backend = await start();
  const { url, stop } = await serveSite(site, Number(new URL(backend.url).port));
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    hasTouch: true,
    locale: options.locale ?? 'en-US',
    timezoneId: 'Asia/Ho_Chi_Minh',
  });
  if (!options.isNewDevice) {
    await context.addInitScript(() => localStorage.setItem('STORE_ORVEisAlreadyLoggedIn', 'true'));
  }
  const problems: string[] = [];
  await context.route(
    (address) => !isLocal(address.href),
    (route) => {
      problems.push(`A request would leave the machine: ${route.request().url()}`);
      return route.abort();
    },
  );
  const page = await context.newPage();
  page.setDefaultTimeout(30_000); // on a busy machine
  const requests = new Set<Request>();
  onTheirWay.set(page, requests);
  page.on('request', (request) => requests.add(request));
  page.on('requestfinished', (request) => requests.delete(request));
  page.on('requestfailed', (request) => requests.delete(request));
  page.on('pageerror', (error) => problems.push(`Page error: ${error.stack ?? error.message}`));
  const folder = `e2e/pictures/${name.replaceAll(/[^\p{L}\d]+/gu, '-')}`;
  mkdirSync(folder, { recursive: true });
  let count = 0;
  let current = 'start';
  const keep = (label: string) =>
    page.screenshot({ path: `${folder}/${`${++count}`.padStart(2, '0')} ${label.replaceAll('/', '-')}.png` });
  try {
    await travel({
      page,
      backend,
      url,
      step: async (label, act) => {
        current = label;
        await act();
        await keep(label);
      },
    });
  } catch (error) {
    problems.push(`At "${current}": ${error instanceof Error ? error.message : String(error)}`);
    await keep(`${current} (failed)`).catch(() => {});
  } finally {
    await context.close();
    stop();
    await backend.stop();
  }
  return problems;
}
