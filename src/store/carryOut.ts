import { sameMember } from '../api/memberSession';
import { ToastType } from '../config/toastType';
import { codeOf } from '../utils/codeOf';
import { isRefusal } from '../utils/isRefusal';
import { showToastError } from './modalStore';
import { useMyPermissionsStore } from './myPermissionsStore';
import { whenMemberGoes } from './ofMember';
import { showFailure } from './showFailure';
import { showToastSuccess } from './showToastSuccess';

export interface Wish<Answer> {
  ask: () => Promise<Answer>;
  /** Writes what has changed by it. The member is told afterwards. */
  take?: (answer: Answer) => void | Promise<void>;
  /** Told in place of what the service says of the success. */
  text?: string;
  /**
   * Codes by which the service says that it is so already: only the answer to an earlier try was lost, or another device
   * was faster. That counts as done, and the member is told in the service's own words. `take` then gets no data.
   */
  settled?: readonly unknown[];
  /** Names what is wished. `settled` then counts only when an earlier try of it got no answer: before that it is news. */
  name?: string;
  /** Loads anew what the press was about, after any refusal: it is no longer as the screen shows it. */
  reload?: () => void;
  /** True when it has shown the failure itself. */
  fail?: (failure: unknown) => boolean | void;
  /** The press itself shows what it has done. */
  isQuiet?: boolean;
}

/** The names of wishes that got no answer, and may be carried out. */
const unanswered = new Set<string>();
whenMemberGoes('unansweredWishes', () => unanswered.clear());

/**
 * Asks a service for what a press wants, and tells how it went. Resolves with whether it is done. Nothing more happens
 * for a member who has gone meanwhile.
 */
export async function carryOut<Answer extends { meta?: { message?: string } }>({
  ask,
  take,
  text,
  settled = [],
  name = '',
  reload,
  fail,
  isQuiet = false,
}: Wish<Answer>) {
  const isSame = sameMember();
  let answer: Answer;
  let isSettled = false;
  try {
    answer = await ask();
  } catch (failure) {
    if (!isSame()) return false;
    // Who is refused may have lost a right meanwhile: what asks for it goes.
    if ((failure as { status?: number } | undefined)?.status === 403) {
      void useMyPermissionsStore.getState().actions.getMyPermissions(true);
    }
    const mayBeDone = !name || unanswered.has(name);
    isSettled = isRefusal(failure) && mayBeDone && settled.includes(codeOf(failure));
    if (!isSettled) {
      if (name && !isRefusal(failure)) unanswered.add(name);
      if (!fail?.(failure)) showFailure(failure);
      if (isRefusal(failure)) reload?.();
      return false;
    }
    answer = failure as Answer; // an envelope too, without any data
  }
  if (!isSame()) return false;
  unanswered.delete(name);
  await take?.(answer);
  if (isSettled && isSame()) reload?.();
  if (!isSame() || isQuiet) return true;
  if (isSettled) showToastError(answer, ToastType.NEUTRAL);
  else showToastSuccess(text === undefined ? answer : undefined, text);
  return true;
}
