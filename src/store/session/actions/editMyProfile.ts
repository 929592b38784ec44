import { userApi } from '../../../api/userApi';
import { showToastError } from '../../modalStore';
import { showToastSuccess } from '../../showToastSuccess';
import { useCommonController } from '../commonController';
import { mapProfile } from '../profileHelpers';

interface ProfileEdit {
  data: Record<string, unknown>;
  /** Its name, gender and birthday stand as they were checked. */
  isVerified?: boolean;
  isShowToastSuccess?: boolean;
  callback?: () => void;
}

/** Saves changes to the member's own profile. Resolves with whether they are saved. */
export async function editMyProfile({ data, isVerified, isShowToastSuccess = true, callback }: ProfileEdit) {
  const checked = ['fullname', 'gender', 'birthday'];
  const sent = Object.entries(data).filter(([field]) => !(isVerified && checked.includes(field)));
  try {
    const answer = await userApi.editMyProfile(Object.fromEntries(sent));
    useCommonController.getState().actions.setMyProfile(mapProfile(answer.data));
    if (isShowToastSuccess) showToastSuccess(answer);
    callback?.();
    return true;
  } catch (failure) {
    showToastError(failure);
    return false;
  }
}
