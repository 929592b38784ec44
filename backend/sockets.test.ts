import { setTimeout } from 'node:timers/promises';

import { expect, test } from 'vitest';

import { client } from '../test/client.ts';
import { start } from './server.ts';
import { password } from './world/people.ts';

test('a backend ends also while somebody is about to join the chat', async () => {
  const endAfter = async (milliseconds: number) => {
    const { url, env, stop } = await start();
    const login = { email: 'ann@example.com', password };
    const { data } = await client(url).post('/v1/auth/public/login', login);
    const socket = new WebSocket(`${env.ORVE_CHAT_SOCKET}?token=${data?.id_token}`);
    await setTimeout(milliseconds);
    await stop();
    return socket.readyState;
  };
  for (const wait of [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]) {
    expect(await Promise.race([endAfter(wait), setTimeout(2000, 'no end')])).not.toBe('no end');
  }
});
