import type { CrashReports } from './crashReports';
import { offer } from './standIns';

/** The reports that a phone would have sent. */
const { sent, tags } = offer('crashReports', { sent: [] as unknown[], tags: {} });

export const crashReports: CrashReports = {
  start: () => undefined,
  setTags: (more) => void Object.assign(tags, more),
  send: (error) => void sent.push(error),
  wrap: (Root) => Root,
  traceRoutes: () => {},
};
