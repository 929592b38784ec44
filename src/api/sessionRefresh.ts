import { timeOut } from '../utils/timeOut';
import { apiPorts, type Session } from './ports';

const attemptDelays = [0, 1000, 2000];
const offlineDelay = 5000;

interface Parked {
  /** The session in whose name the request was sent. */
  sentBy: Session | undefined;
  settle: (refreshed: boolean) => void;
}

let parked: Parked[] = [];
let refreshing = false;
/** The last refresh: requests sent before it belong to the session after it. */
let renewed: { from: string; to: string } | undefined;

/** A profile switch or another sign-in makes another session; new tokens don't. */
export function isSameSession(before: Session | undefined, now = apiPorts.session()) {
  if (before?.userId !== now?.userId) return false;
  const [from, to] = [before?.refreshToken, now?.refreshToken];
  return from === to || (renewed?.from === from && renewed?.to === to);
}

/** Settles once the session has been refreshed: true when the request may be sent again. */
export function parkUntilRefreshed(sentBy: Session | undefined) {
  const refreshed = new Promise<boolean>((settle) => {
    parked.push({ sentBy, settle });
  });
  void refreshTokenThenExecuteQueueRetry();
  return refreshed;
}

async function untilOnline() {
  apiPorts.checkNetwork();
  while (!apiPorts.isOnline()) {
    await timeOut(offlineDelay);
    apiPorts.checkNetwork();
  }
}

/** Up to three attempts. Ends early when the session is no longer the one that asked. */
async function newTokens(session: Session) {
  for (const delay of attemptDelays) {
    await untilOnline();
    if (delay) await timeOut(delay);
    if (!isSameSession(session)) return;
    const tokens = await apiPorts.refreshSession().catch(() => undefined);
    if (tokens) return tokens;
  }
}

/** True when the session has new tokens. */
async function refresh(session: Session) {
  const tokens = await newTokens(session);
  if (!isSameSession(session)) return false; // these tokens are another member's, or nobody's any more
  try {
    if (tokens) {
      renewed = { from: session.refreshToken, to: tokens.refreshToken };
      await apiPorts.storeTokens(tokens);
      return true;
    }
  } catch {
    // tokens that can't be kept are as good as none
  }
  apiPorts.announceSessionExpire();
  return false;
}

/** One refresh at a time, whoever asks; afterwards the parked requests go out again, in their order. */
export async function refreshTokenThenExecuteQueueRetry() {
  if (refreshing) return;
  refreshing = true;
  const session = apiPorts.session();
  const refreshed = session ? await refresh(session) : false;
  refreshing = false;

  const waiting = parked;
  // A session that began meanwhile has its own expired token to refresh.
  const changed = !isSameSession(session) && apiPorts.session();
  parked = changed ? waiting.filter(({ sentBy }) => isSameSession(sentBy)) : [];
  for (const request of waiting) {
    if (!parked.includes(request)) request.settle(refreshed && isSameSession(request.sentBy));
  }
  if (parked.length) await refreshTokenThenExecuteQueueRetry();
}
