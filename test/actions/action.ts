import type { startBackend } from '../backend';

/** A backend that nobody has asked for anything yet. */
export type Fresh = Awaited<ReturnType<typeof startBackend>>;

/** What a member can do that changes something at a service. */
export interface Action {
  /** The request that changes it, as the backend names it. */
  route: string;
  /** Who does it, when it isn't Ann; empty for somebody who isn't signed in. */
  as?: string;
  /** It takes the member elsewhere, whatever they have opened since. */
  leadsOn?: boolean;
  /** It is done in a form. `leave` closes that one and opens the next, whose state is what the member sees of it. */
  form?: { leave: () => void; state: () => unknown };
  /** Brings the member to where it can be done. */
  begin: (backend: Fresh, userId: string) => Promise<Attempt> | Attempt;
}

export interface Attempt {
  /** What the button does. */
  press: () => unknown;
  /** Whether the app shows what is true once it is done. */
  isShown: () => boolean;
}
