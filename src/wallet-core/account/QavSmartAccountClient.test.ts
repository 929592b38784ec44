/*
 * Runs the wallet client against a local test service and checks what it sends and how it reports
 * failures. The tests change the shared `apiPorts` and `buildSettings` objects, so copies taken at
 * the start are written back afterwards.
 */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';

import { startService } from '../../../test/service';
import { apiPorts, type Session } from '../../api/ports';
import { apiProviders } from '../../api/providers';
import { buildSettings } from '../../config/env';
import { createQavSmartAccountClient } from './QavSmartAccountClient';
import { createWalletHttpClient } from './walletHttpClient';

let service: Awaited<ReturnType<typeof startService>>;
const [portsBefore, settingsBefore] = [{ ...apiPorts }, { ...buildSettings }];
beforeAll(async () => {
  service = await startService();
  apiPorts.session = () => ({ userId: '1', idToken: 'the' }) as Session;
});
afterEach(() => {
  Object.assign(buildSettings, settingsBefore);
});
afterAll(() => {
  Object.assign(apiPorts, portsBefore);
  service.stop();
});

/**
 * The HTTP client is built before `beforeAll` sets the session, so the session has to be looked up
 * per request. `client` is a function because `service.url` exists only once the service has
 * started.
 */
const httpClient = createWalletHttpClient({ provider: apiProviders.orveWallet, useRetry: true });
const client = () => createQavSmartAccountClient({ endpoint: `${service.url}v1/wallet`, httpClient });

test('a refusal says what the service said, and nothing of what was asked', async () => {
  service.answerWith(400, { message: 'Voucher adress is already in use' });
  const failure: unknown = await client()
    .addNewAddressRedemption({ publicAddress: '0x1', signature: 'secret' })
    .catch((error: unknown) => error);
  expect(failure).toMatchObject({
    name: 'WalletAPIError',
    response: { status: 400, message: 'Voucher adress is already in use' },
  });
  // "secret" is the signature sent above and "the" is the session's token, so the service's
  // message must not contain those letters itself.
  expect(String(failure)).not.toMatch(/secret|the/);
});

test('what is no address never becomes part of a path', async () => {
  service.answerWith(200, {});
  const address = `0x${'Ab'.repeat(20)}`;
  await client().getUserInfo(address);
  expect(service.received[0]!.url.pathname).toBe(`/v1/wallet/${address}/user`);
  for (const typed of ['', '..', '0x12', `${address}/../..`]) {
    await expect(client().getUserInfo(typed)).rejects.toHaveProperty('issues');
  }
  // Still one request: the malformed addresses were rejected before anything was sent.
  expect(service.received).toHaveLength(1);
});

test.each([
  ['the platform’s own host', 'ORVE_API', 'the'],
  ['a host that a setting names', 'BUNDLER_ORIGIN', 'the'],
  ['nobody else', 'HELP_URL', undefined],
] as const)('%s is told who pays', async (_, setting, expected) => {
  service.answerWith(200, { result: '0x1' });
  // This keeps the platform's host elsewhere, so in the `BUNDLER_ORIGIN` case only that setting
  // can earn the token. In the first case the next line replaces it.
  buildSettings.ORVE_API = 'https://api.talvimo.test';
  buildSettings[setting] = service.url.replace(/\/$/, '');
  const reply = await httpClient.post(`${service.url}bundler`, {});
  expect(client().handleJsonRPCResponse(reply)).toBe('0x1');
  expect(service.received[0]!.headers.authorization).toBe(expected);
});
