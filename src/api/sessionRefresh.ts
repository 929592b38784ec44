import { timeOut } from '../utils/timeOut';
import { apiPorts, type Session } from './ports';

/** Before each attempt; the last holds for all later ones. */
const attemptDelays = [0, 1000, 2000, 4000, 8000, 15_000];
/** A refusal counts when it has been said so often. */
const refusals = 3;
const offlineDelay = 5000;
/** How long a request waits for a service that doesn't answer before it says so itself. */
const patience = 90_000;

/** `unanswered`: the session may live on, but nobody can tell yet. */
type Renewal = 'renewed' | 'ended' | 'unanswered';

interface Parked {
  /** The session in whose name the request was sent. */
  sentBy: Session | undefined;
  since: number;
  settle: (renewal: Renewal) => void;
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

/** Settles once the session has been refreshed, has ended, or the service has not answered for long. */
export function parkUntilRefreshed(sentBy: Session | undefined) {
  const renewal = new Promise<Renewal>((settle) => {
    parked.push({ sentBy, since: Date.now(), settle });
  });
  void refreshTokenThenExecuteQueueRetry();
  return renewal;
}

async function untilOnline(session: Session) {
  apiPorts.checkNetwork();
  while (!apiPorts.isOnline() && isSameSession(session)) {
    await timeOut(offlineDelay);
    for (const request of parked) request.since = Date.now(); // the app says itself that it is offline
    apiPorts.checkNetwork();
  }
}

/** Ends early when somebody else goes on, who should not wait for this. */
async function pause(time: number, session: Session) {
  for (let left = time; left > 0 && isSameSession(session); left -= 1000) await timeOut(1000);
}

function answerThoseWhoWaitLong() {
  const isLong = ({ since }: Parked) => Date.now() - since >= patience;
  const waiting = parked;
  parked = waiting.filter((request) => !isLong(request));
  for (const request of waiting) if (isLong(request)) request.settle('unanswered');
}

/**
 * Asks until the service has answered: with tokens, or with a refusal that it repeats. Ends early when the
 * session is no longer the one that asked.
 */
async function newTokens(session: Session) {
  for (let attempt = 0, refused = 0; refused < refusals; attempt++) {
    await untilOnline(session);
    await pause(attemptDelays[attempt] ?? attemptDelays.at(-1)!, session);
    if (!isSameSession(session)) return;
    try {
      const tokens = await apiPorts.refreshSession();
      if (tokens) return tokens;
      refused++;
    } catch {
      answerThoseWhoWaitLong();
    }
  }
}

/** True when the session has new tokens. */
async function refresh(session: Session) {
  const tokens = await newTokens(session);
  if (!isSameSession(session)) return false; // these tokens are another member's, or nobody's any more
  if (!tokens) {
    apiPorts.announceSessionExpire();
    return false;
  }
  renewed = { from: session.refreshToken, to: tokens.refreshToken };
  try {
    await apiPorts.storeTokens(tokens);
  } catch {
    // The chat app could not be given them. This app has them already.
  }
  return true;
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
    if (parked.includes(request)) continue;
    request.settle(refreshed && isSameSession(request.sentBy) ? 'renewed' : 'ended');
  }
  if (parked.length) await refreshTokenThenExecuteQueueRetry();
}
