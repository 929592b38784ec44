import { render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { useModalStore } from '../../../store/modalStore';
import { ConnectMetamaskModal } from './ConnectMetamaskModal';

let fail = () => {};
const wallet = new Promise<never>((_, reject) => (fail = () => reject(new Error('No connection'))));
vi.mock('./outsideWallet', () => ({ getOutsideWallet: () => wallet }));

test('a wallet that can’t be opened closes no sheet that came after its guide', async () => {
  const { showModal } = useModalStore.getState().actions;
  const guide = <ConnectMetamaskModal />;
  showModal({ isOpen: true, ContentComponent: guide });
  render(guide).unmount();
  showModal({ isOpen: true, ContentComponent: <p>Another sheet</p> });
  fail();
  await wallet.catch(() => {});
  expect(useModalStore.getState().modal?.ContentComponent).toEqual(<p>Another sheet</p>);
});
