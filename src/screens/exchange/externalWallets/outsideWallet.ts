import { keyValue } from '../../../platform/keyValue';
import { openOutsideWallet } from '../../../platform/outsideWallet';
import type { OutsideWallet } from '../../../platform/outsideWalletTypes';
import { whenMemberGoes } from '../../../store/ofMember';
import { currentSession } from '../../../store/session/authController';

/** Whose connection the kit keeps, also while the app is closed. */
const ownerKey = 'outsideWalletOf';
let held: { userId: string; wallet: Promise<OutsideWallet> } | undefined;

async function openFor(userId: string) {
  const wallet = await openOutsideWallet();
  const owner = keyValue.get(ownerKey);
  // The app may have been closed since, and with it what ends the connection below.
  if (owner && owner !== userId) await wallet.end();
  keyValue.set(ownerKey, userId);
  return wallet;
}

/** The wallet app on this phone, as this member has connected it. Nobody sees the account of who was here before. */
export function getOutsideWallet() {
  const userId = currentSession()?.userId ?? '';
  if (held?.userId === userId) return held.wallet;
  const opened = { userId, wallet: openFor(userId) };
  held = opened;
  opened.wallet.catch(() => {
    if (held === opened) held = undefined; // the next one who asks tries again
  });
  return opened.wallet;
}

whenMemberGoes('outsideWallet', () => {
  held?.wallet.then((wallet) => wallet.end()).catch(() => undefined); // it is tried again for the next member
  held = undefined;
});
