import type { Tokens } from '../../../api/ports';
import { useAuthController } from '../../../store/session/authController';
import {
  getChatSessionFromSharedStorage,
  getChatUserFromSharedStorage,
  type SharedUserInfoRecord,
} from '../../../store/session/sharedStorage';
import { TrackingEvent } from '../../../utils/tracking/events';

/** The member who is signed in to the companion chat app. */
export interface ChatAccount {
  user: SharedUserInfoRecord & { username: string };
  session: Pick<Tokens, 'accessToken' | 'idToken' | 'refreshToken'>;
}

const isText = (value: unknown): value is string => typeof value === 'string' && value !== '';

/** Nothing, unless the other app's records say enough to sign the same member in here. */
export async function getChatAccount(): Promise<ChatAccount | undefined> {
  const user = await getChatUserFromSharedStorage();
  const { accessToken, idToken, refreshToken } = (await getChatSessionFromSharedStorage()) ?? {};
  if (!isText(user?.username) || !isText(accessToken) || !isText(idToken) || !isText(refreshToken)) {
    return undefined;
  }
  return { user: { ...user, username: user.username }, session: { accessToken, idToken, refreshToken } };
}

export const signInWithChatAccount = ({ user, session }: ChatAccount) =>
  useAuthController.getState().actions.handleSignInSuccess({
    payload: { ...session, username: user.username },
    shouldCreateNewToken: true, // that app keeps its own
    trackingData: { event: TrackingEvent.SIGNED_IN, params: { source: ['Public'] } },
  });
