import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { afterAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { ToastType } from '../../../config/toastType';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useModalStore } from '../../../store/modalStore';
import { showLinkNFT } from './LinkNFT';

const backend = await startBackend();
afterAll(() => backend.stop());

test('taking the NFT off a community is a success also when only the answer was lost', async () => {
  await signInAs('vera@example.com');
  const { communityId } = [...backend.state.groups.values()].find(({ name }) => name === 'Paper Moon Stage')!;
  await useCommunitiesStore.getState().actions.getCommunity(communityId);
  showLinkNFT(communityId);
  render(useModalStore.getState().modal!.ContentComponent as ReactElement);
  const press = async () => {
    useModalStore.getState().actions.clearToast();
    fireEvent.click(screen.getByRole('button', { name: 'Unpair' }));
    return vi.waitFor(() => {
      expect(screen.queryByRole('button', { busy: true })).toBeNull();
      return useModalStore.getState().toast!.type;
    });
  };
  const route = 'DELETE /v1/group/communities/:id/nft-linking';
  backend.faults.once(route, { drop: true });
  expect(await press()).toBe(ToastType.ERROR);
  backend.faults.once(route, { isAnswerLost: true });
  expect(await press()).toBe(ToastType.SUCCESS);
});
