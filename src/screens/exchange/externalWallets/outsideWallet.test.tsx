import { afterEach, expect, test, vi } from 'vitest';

async function startApp() {
  vi.resetModules();
  const { getOutsideWallet } = await import('./outsideWallet');
  const { resetAllStores } = await import('../../../store/ofMember');
  const { useAuthController } = await import('../../../store/session/authController');
  const enter = (userId: string) =>
    useAuthController.setState((draft) => {
      draft.authUser = { userId, session: {} } as typeof draft.authUser;
    });
  const seesAccount = async () => Boolean((await getOutsideWallet()).read().account);
  return { getOutsideWallet, resetAllStores, enter, seesAccount };
}

afterEach(() => localStorage.clear());

test('a connection stays with its member over a restart, and ends with them', async () => {
  const first = await startApp();
  first.enter('lan');
  await (await first.getOutsideWallet()).request('eth_requestAccounts');

  const second = await startApp();
  second.enter('lan');
  expect(await second.seesAccount()).toBe(true);
  second.resetAllStores();
  second.enter('ann');
  expect(await second.seesAccount()).toBe(false);
});

test('a connection from an earlier run of the app isn’t shown to the next member', async () => {
  const first = await startApp();
  first.enter('lan');
  await (await first.getOutsideWallet()).request('eth_requestAccounts');

  const second = await startApp(); // where nobody opens the wallet before Lan signs out
  second.enter('ann');
  expect(await second.seesAccount()).toBe(false);
});
