import type { ContentRecord } from '../../../api/contentTypes';
import { ResponseCode } from '../../../config/responseCode';
import type { TextKey, Translate } from '../../../locales/i18n';

/** Why a content did not go out at its time; nothing while nothing went wrong. */
export function scheduledErrorMessage({ errorLog, audience }: Partial<ContentRecord>, t: Translate) {
  const { code = '', message = '', errors } = errorLog ?? {};
  if (code !== ResponseCode.Post.CONTENT_NO_CRUD_PERMISSION_AT_GROUP) {
    return t(`error:${code}` as TextKey, undefined, message);
  }
  const groups = audience?.groups ?? [];
  const groupNames = groups.length === 1 ? groups[0]!.name : errors?.groupsName;
  return groupNames
    ? t('error:content.no_crud_permission_at_group', { groupNames })
    : t('error:content.no_crud_permission_at_some_group');
}
