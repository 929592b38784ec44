import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { userApi } from '../../../api/userApi';
import { withPrivatePicture } from '../../../platform/privatePicture.web';
import { useAuthController } from '../../../store/session/authController';
import { useProfileVerificationStore } from './profileVerificationStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let memberId = '';
beforeAll(async () => {
  backend = await startBackend();
  memberId = await signInAs('lan@example.com');
});
afterAll(async () => {
  vi.restoreAllMocks();
  await useAuthController.getState().actions.signOut();
  await backend.stop();
});

test('a face that was accepted counts, also when the answer was lost', async () => {
  const { actions } = useProfileVerificationStore.getState();
  const checkFace = () =>
    withPrivatePicture(btoa('face'), 'face.png', (image) => actions.ekycFaceCheck(image, 'token'));
  vi.spyOn(userApi, 'uploadEkycImage').mockResolvedValue({ code: 'api.ok', data: null }); // no forms in this DOM
  backend.faults.once('POST /v1/user/me/ekyc/face-check', { drop: true });
  expect(await checkFace()).toBe(false);
  backend.state.members.get(memberId)!.isVerified = true;
  expect(await checkFace()).toBe(true); // the service refuses who is verified already
  expect(useProfileVerificationStore.getState()).toMatchObject({ errorText: '', loading: false });
});
