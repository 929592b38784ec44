import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';

import { withoutSecrets } from '../utils/tracking/withoutSecrets';

export interface CrashReportOptions {
  dsn: string;
  environment?: string;
  /** Which share of errors and of traces is sent, from 0 to 1. */
  share: number;
  shouldSend: (error: unknown) => boolean;
}

const routeTracing = Sentry.reactNavigationIntegration();

/** Addresses of requests may hold an e-mail address or a code. */
const cleaned = <Data extends object>(data: Data) =>
  Object.fromEntries(
    Object.entries(data).map(([name, value]) => [
      name,
      typeof value === 'string' ? withoutSecrets(value) : (value as unknown),
    ]),
  ) as Data;

/** The service itself. `crashReporting` decides what is sent, and when: call that. */
export const crashReports = {
  start: ({ dsn, environment, share, shouldSend }: CrashReportOptions) =>
    Sentry.init({
      dsn,
      environment,
      sampleRate: share,
      tracesSampleRate: share,
      integrations: [routeTracing],
      beforeSend: (event, hint) => (shouldSend(hint.originalException) ? event : null),
      beforeBreadcrumb: (note) => ({ ...note, data: note.data && cleaned(note.data) }),
      beforeSendSpan: (span) => ({ ...cleaned(span), data: cleaned(span.data) }),
      enableNetworkBreadcrumbs: false, // iPhones' own notes of the same requests, which nobody cleans
    }),
  setTags: (tags: Record<string, string | undefined>) => Sentry.setTags(tags),
  send: (error: unknown) => void Sentry.captureException(error),
  /** Reports what goes wrong while the app draws. */
  wrap: <Props extends Record<string, unknown>>(Root: ComponentType<Props>): ComponentType<Props> =>
    // What a member touches is noted without its text, which may be a key of theirs. Labels of several words may name
    // somebody, or hold what a field does: its id stands for it. Names in other scripts may have no space.
    Sentry.wrap(Root, {
      touchEventBoundaryProps: {
        extractTextFromChildren: false,
        labelName: 'testID',
        ignoreNames: [/@|[^!-~]/],
      },
    }),
  traceRoutes: (container: unknown) => routeTracing.registerNavigationContainer(container),
};

export type CrashReports = typeof crashReports;
