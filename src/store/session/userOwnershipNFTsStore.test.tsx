import { expect, test, vi } from 'vitest';

import { userApi } from '../../api/userApi';
import { useModalStore } from '../modalStore';
import { useCommonController } from './commonController';
import { useUserOwnershipNFTsStore } from './userOwnershipNFTsStore';

test('the member’s own names and those of a profile that is open are proved side by side', async () => {
  vi.spyOn(userApi, 'getUserNFTsLinked').mockImplementation(
    async (username) =>
      ({ data: [{ ownershipNftEntityAlias: username === 'ann' ? 'ounft' : 'opnft' }] }) as never,
  );
  const { getUserNFTsLinked } = useUserOwnershipNFTsStore.getState().actions;
  await Promise.all([getUserNFTsLinked('ann', true), getUserNFTsLinked('vera')]);
  expect(useCommonController.getState().ownershipNFTType).toBe('ounft');
  expect(useUserOwnershipNFTsStore.getState().currentOwnershipNFTType).toEqual({
    ann: 'ounft',
    vera: 'opnft',
  });
});

test('a pairing is no failure when only its answer was lost', async () => {
  useModalStore.getState().actions.clearToast();
  useCommonController.getState().actions.saveOwnershipNFTType(undefined);
  vi.spyOn(userApi, 'postLinkOwnershipNFTs').mockRejectedValue(new Error('No answer'));
  const linked = vi.spyOn(userApi, 'getUserNFTsLinked');
  const { postLinkOwnershipNFTs } = useUserOwnershipNFTsStore.getState().actions;
  linked.mockResolvedValue({ data: [] } as never);
  await postLinkOwnershipNFTs('ounft', true);
  expect(useModalStore.getState().toast).toBeTruthy();
  expect(useCommonController.getState().ownershipNFTType).toBeUndefined();

  useModalStore.getState().actions.clearToast();
  linked.mockResolvedValue({ data: [{ ownershipNftEntityAlias: 'ounft' }] } as never);
  await postLinkOwnershipNFTs('ounft', true);
  expect(useModalStore.getState().toast).toBeFalsy();
  expect(useCommonController.getState().ownershipNFTType).toBe('ounft');
});
