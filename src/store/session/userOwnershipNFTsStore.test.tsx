import { expect, test, vi } from 'vitest';

import { userApi } from '../../api/userApi';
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
