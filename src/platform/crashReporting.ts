import type { ComponentType } from 'react';

import { APP_ENV, getEnv } from '../config/env';
import { crashReports } from './crashReports';

/** Errors of the network and of changed minds: no fault of the app. */
const unreported = /401|network|user cancelled image selection|timeout|localStorage/i;
const share = 0.2;

const isOn = () => getEnv('APP_ENV') === APP_ENV.PRODUCTION;

/** All of these do something in production only. */
export function initSentry() {
  const [dsn, environment] = [getEnv('CRASH_REPORT_DSN'), getEnv('APP_ENV')];
  if (!isOn() || !dsn) return;
  const shouldSend = (error: unknown) => !unreported.test((error as Error | undefined)?.message ?? '');
  crashReports.start({ dsn, environment, share, shouldSend });
  tagCrashReports({ app_version: getEnv('APP_VERSION'), app_env: environment });
}

export const captureExceptionWithSentry = (error: unknown) => {
  if (isOn()) crashReports.send(error);
};

export const tagCrashReports = (tags: Record<string, string | undefined>) => {
  if (isOn()) crashReports.setTags(tags);
};

export const wrapWithSentry = <Props extends Record<string, unknown>>(Root: ComponentType<Props>) =>
  isOn() ? crashReports.wrap(Root) : Root;

export const registerNavigationContainerWithSentry = (container: unknown) => {
  if (isOn() && container) crashReports.traceRoutes(container);
};
