import { sameMember } from '../api/memberSession';
import { useMyPermissionsStore } from './myPermissionsStore';
import { showFailure } from './showFailure';
import { showToastSuccess } from './showToastSuccess';

interface Wish<Answer> {
  ask: () => Promise<Answer>;
  /** Writes what has changed by it. The member is told afterwards. */
  take?: (answer: Answer) => void | Promise<void>;
  /** Told in place of what the service says of the success. */
  text?: string;
  /** True when it has shown the failure itself. */
  fail?: (failure: unknown) => boolean | void;
  /** The press itself shows what it has done. */
  isQuiet?: boolean;
}

/**
 * Asks a service for what a press wants, and tells how it went. Resolves with whether the service has done it. Nothing
 * more happens for a member who has gone meanwhile.
 */
export async function carryOut<Answer extends { meta?: { message?: string } }>({
  ask,
  take,
  text,
  fail,
  isQuiet = false,
}: Wish<Answer>) {
  const isSame = sameMember();
  let answer: Answer;
  try {
    answer = await ask();
  } catch (failure) {
    if (!isSame()) return false;
    // Who is refused may have lost a right meanwhile: what asks for it goes.
    if ((failure as { status?: number } | undefined)?.status === 403) {
      void useMyPermissionsStore.getState().actions.getMyPermissions(true);
    }
    if (!fail?.(failure)) showFailure(failure);
    return false;
  }
  if (!isSame()) return false;
  await take?.(answer);
  if (isSame() && !isQuiet) showToastSuccess(text === undefined ? answer : undefined, text);
  return true;
}
