import { getEnv } from '../config/env';
import { sharedPreferences } from './sharedPreferences';
import { keptValues, offer } from './standIns';

const state = keptValues<boolean>('chatApp');

async function leave(key: string, record: object | null) {
  const { encrypt } = await import('../utils/openSslCipher');
  const text = record && encrypt(JSON.stringify(record), getEnv('QAV_MYSTERY') ?? '');
  await sharedPreferences.set(key, JSON.stringify(text));
}

offer('chatApp', {
  /** As if the member were signed in there: `install({ username, fullname }, { accessToken, … })`. */
  install: async (user: object, session: object) => {
    state.set('isInstalled', true);
    await leave('chat.pref_user_info', user);
    await leave('chat.pref_session', session);
  },
  remove: async () => {
    state.clear();
    await leave('chat.pref_user_info', null);
    await leave('chat.pref_session', null);
  },
});

export const isAppChatInstalled = () => Promise.resolve(Boolean(state.read().isInstalled));
