import type { GroupId } from '../../api/groupTypes';
import {
  type PrivacyOf,
  previewKey,
  useGeneralInformation,
} from '../../store/groups/generalInformationStore';
import { privacyOf } from '../../store/groups/privacyOf';
import { own } from '../../utils/own';

/** The privacies that the service offers for a group, and why there are no others. */
export function usePrivacyChoice(groupId: GroupId, of?: PrivacyOf) {
  const key = previewKey(groupId, of);
  const preview = useGeneralInformation((state) => own(state.previewPrivacy, key));
  const hasFailed = useGeneralInformation((state) => own(state.failedPreviews, key) ?? false);
  return {
    options:
      preview &&
      (preview.valid ?? []).map(({ key: type, description }) => ({ type: privacyOf(type), description })),
    notes: preview?.invalid?.map(({ message }) => message),
    hasFailed: hasFailed && !preview,
  };
}
