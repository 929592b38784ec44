import { GroupPrivacyType } from '../../config/groupPrivacy';
import { own } from '../../utils/own';

/** The service writes privacies in any letter case. Whatever else it may come to offer is as good as secret. */
export const privacyOf = (key: string): GroupPrivacyType =>
  own(GroupPrivacyType, key.toUpperCase()) ?? GroupPrivacyType.SECRET;
