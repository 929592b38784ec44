import { SIGNUP_REF_TYPE } from '../../config/sharedConstants/commonCodes';

/** Whether the newcomer followed a link to a community or a group. */
export const isReferredToPlace = (type?: string) =>
  type === SIGNUP_REF_TYPE.COMMUNITY || type === SIGNUP_REF_TYPE.GROUP;
