import { definePorts } from '../utils/ports';

export interface Tokens {
  idToken: string;
  accessToken: string;
  refreshToken: string;
  /** Seconds since 1970. */
  expiration: number;
}

export interface Session extends Tokens {
  userId: string;
  username: string;
}

/** What the request layer needs of the features above it. Filled once, when the app starts. */
interface ApiPorts {
  session: () => Session | undefined;
  /** Asks for new tokens; nothing when the service refuses them. Rejects when it can't be asked. */
  refreshSession: () => Promise<Tokens | undefined>;
  /** Keeps new tokens, also for the chat app beside this one. */
  storeTokens: (tokens: Tokens) => void | Promise<void>;
  /** Tells the member once that the session has ended, and signs out. */
  announceSessionExpire: () => void;
  signOut: () => void;
  language: () => string | undefined;
  isOnline: () => boolean;
  checkNetwork: () => void;
  /** Says that the platform is out of reach, then signs out. */
  showSystemIssue: () => void;
  reloadPermissions: () => void;
  setMaintenance: (enabled: boolean) => void;
  showUpdateRequired: () => void;
  /** Marks the crash reports of this run. */
  tagCrashReports: (tags: Record<string, string | undefined>) => void;
}

const nothing = () => {};

export const apiPorts = definePorts<ApiPorts>('api', {
  session: nothing as () => undefined,
  refreshSession: () => Promise.resolve(undefined),
  storeTokens: nothing,
  announceSessionExpire: nothing,
  signOut: nothing,
  language: nothing as () => undefined,
  isOnline: () => true,
  checkNetwork: nothing,
  showSystemIssue: nothing,
  reloadPermissions: nothing,
  setMaintenance: nothing,
  showUpdateRequired: nothing,
  tagCrashReports: nothing,
});
