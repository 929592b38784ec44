import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { userApi } from '../../api/userApi';
import { changeTexts } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useModalStore } from '../../store/modalStore';
import { useBlockingState } from '../../store/profile/blockingState';
import { useMemberReportsStore } from '../../store/profile/memberReportsStore';
import { ReportMember } from './ReportMember';

let backend: Awaited<ReturnType<typeof startBackend>>;
let [userId, communityId] = ['', ''];
beforeAll(async () => {
  backend = await startBackend();
  const ann = await signInAs();
  userId = [...backend.state.members.keys()].find((id) => id !== ann)!;
  communityId = [...backend.state.groups.values()].find(({ members }) => members.has(ann))!.communityId;
  await changeTexts('en');
});
beforeEach(() => {
  for (const store of [useBlockingState, useMemberReportsStore, useModalStore]) store.getState().reset();
});
afterAll(() => backend.stop());

const sent = () =>
  backend.state.requests
    .filter(({ method }) => method === 'POST')
    .map(({ path }) => path.split('/').slice(3));

test.each([
  ['to the platform', undefined],
  ['to a community', 'community'],
])('a member is reported %s for one of the reasons, and blocked where that is wished', async (_, place) => {
  const navigate = vi.spyOn(rootNavigation, 'navigate').mockReturnValue(undefined);
  backend.state.requests.length = 0;
  render(<ReportMember userId={userId} communityId={place && communityId} />);
  fireEvent.click((await screen.findAllByRole('radio'))[0]!);
  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.click(screen.getByTestId('report_member.btn_submit'));
  await waitFor(() => expect(navigate).toHaveBeenCalledWith('blocking', { popScreen: 1 }));
  expect(sent()[0]).toEqual(
    place ? ['communities', communityId, 'member-reports'] : ['users', userId, 'member-reports'],
  );
  expect((await userApi.getListBlockingUsers()).data?.map(({ id }) => id)).toEqual([userId]);
  await act(() => useBlockingState.getState().actions.unblockUser(userId));
});

test('nobody is offered to block who is blocked already', async () => {
  await userApi.blockUser(userId);
  render(<ReportMember userId={userId} />);
  await waitFor(() => expect(screen.queryByRole('checkbox')).toBeNull());
  await userApi.unblockUser(userId);
});

test('reasons that did not come can be asked for again', async () => {
  backend.faults.once('GET /v1/group/member-report-reasons', { status: 500 });
  render(<ReportMember userId={userId} />);
  fireEvent.click(await screen.findByTestId('load_failed.retry'));
  expect((await screen.findAllByRole('radio')).length).toBeGreaterThan(1);
  expect(useModalStore.getState().toast).toBeUndefined();
});
