import type { GroupJoinStatus } from '../../api/groupTypes';
import { sameMember } from '../../api/memberSession';
import type { ApiResponse } from '../../api/types';
import { ResponseCode } from '../../config/responseCode';
import { ToastType } from '../../config/toastType';
import { codeOf } from '../../utils/codeOf';
import { isRefusal } from '../../utils/isRefusal';
import { showToastError } from '../modalStore';
import { useMyPermissionsStore } from '../myPermissionsStore';
import { showAlertRefreshPage } from '../showAlertRefreshPage';
import { showFailure } from '../showFailure';
import { showToastSuccess } from '../showToastSuccess';
import { JoinRequestResultCode } from './joinRequestCodes';
import { hearOfJoining } from './reloadJoined';

type Answer = ApiResponse<{ joinStatus?: GroupJoinStatus }>;

const { ALREADY_MEMBER, JOIN_REQUEST_ALREADY_SENT, MISSIING_MEMBERSHIP_ANSWERS } = ResponseCode.Group;
const outdated: unknown[] = [MISSIING_MEMBERSHIP_ANSWERS, ResponseCode.Common.FORBIDDEN];
/** Only the answer to an earlier press was lost, or another device was faster. */
const settled: unknown[] = [ALREADY_MEMBER, JOIN_REQUEST_ALREADY_SENT];

/**
 * Sends a join. The permissions are there before anything shows the new place. Who is refused may be in already, or have
 * asked on another device: `reload` tells. Resolves with whether the service has answered; else it can be sent again.
 */
export async function sendJoin(
  request: Promise<Answer>,
  apply: (joinStatus: GroupJoinStatus, isRequest: boolean) => void,
  reload: () => void,
) {
  const isSame = sameMember();
  try {
    const answer = await request;
    await useMyPermissionsStore.getState().actions.getMyPermissions(true);
    if (!isSame()) return true;
    const joinStatus = answer.data?.joinStatus ?? 0;
    apply(joinStatus, joinStatus === 'WAITING');
    showToastSuccess(answer);
    return true;
  } catch (failure) {
    if (!isSame()) return true;
    if (outdated.includes(codeOf(failure))) {
      showAlertRefreshPage();
      return true;
    }
    if (settled.includes(codeOf(failure))) showToastError(failure, ToastType.NEUTRAL);
    else showFailure(failure);
    if (!isRefusal(failure)) return false;
    reload();
    hearOfJoining();
    return true;
  }
}

/** What has become of a request before it could be withdrawn: an administrator has answered it, or it is gone already. */
const answered: Partial<Record<string, GroupJoinStatus>> = {
  [JoinRequestResultCode.APPROVED]: 'JOINED',
  [JoinRequestResultCode.DECLINED]: 'CAN_JOIN',
  [JoinRequestResultCode.CANCELED]: 'CAN_JOIN',
  [JoinRequestResultCode.NOT_FOUND]: 'CAN_JOIN',
};

/** Withdraws a request to join. `settle` gets what has become of it meanwhile. */
export async function sendCancel(
  request: Promise<Answer>,
  apply: (joinStatus: GroupJoinStatus) => void,
  settle: (joinStatus: GroupJoinStatus) => void,
) {
  const isSame = sameMember();
  try {
    const answer = await request;
    if (!isSame()) return;
    apply(answer.data?.joinStatus ?? 0);
    showToastSuccess(answer);
  } catch (failure) {
    if (!isSame()) return;
    const joinStatus = answered[String(codeOf(failure))];
    if (!joinStatus) {
      showFailure(failure);
      return;
    }
    settle(joinStatus);
    if (joinStatus === 'JOINED') hearOfJoining();
    showToastError(failure, ToastType.NEUTRAL);
  }
}
