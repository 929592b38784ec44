export const MemberRequestStatus = {
  WAITING: 'waiting',
  APPROVED: 'approved',
  CANCELED: 'canceled',
  REJECTED: 'rejected',
} as const;

/** What the service says of a request to join that it can't answer or withdraw. */
export const JoinRequestResultCode = {
  CANNOT_APPROVE: 'joining_request.approve_failed',
  CANNOT_DECLINE: 'joining_request.decline_failed',
  CANNOT_APPROVE_ALL: 'joining_request.approve_all_failed',
  CANNOT_DECLINE_ALL: 'joining_request.decline_all_failed',
  NOT_FOUND: 'joining_request.not_found',
  APPROVED: 'joining_request.approved',
  DECLINED: 'joining_request.declined',
  CANCELED: 'joining_request.canceled',
} as const;
