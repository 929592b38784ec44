import type { AudienceGroup, ContentSetting } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { ResponseCode } from '../../config/responseCode';
import { useT } from '../../locales/i18n';
import { carryOutOn } from '../../store/content/carryOutOn';
import { contentPorts } from '../../store/content/ports';
import { usePostsStore } from '../../store/content/postsStore';
import { useTimelineStore } from '../../store/content/timelineStore';
import { showAlert } from '../../store/modalStore';
import { codeOf } from '../../utils/codeOf';

/** Names the groups in which the member may not change a content's settings. */
export function ContentAlertPermissionSettings({ audienceListNames }: { audienceListNames: string }) {
  const t = useT();
  return (
    <TextComponentV45 variant="bodyMRegular">
      {t('post:post_setting_permissions_alert.description_1')}
      <TextComponentV45 variant="h5Medium">{audienceListNames}</TextComponentV45>
      {t('post:post_setting_permissions_alert.description_2')}
    </TextComponentV45>
  );
}

interface SettingsChange {
  id: string;
  setting: ContentSetting;
  /** Where the content stands. */
  audiences?: AudienceGroup[];
}

/** Saves the settings of a content. Resolves with whether the service has taken them. */
export const putEditSettings = ({ id, setting, audiences = [] }: SettingsChange) =>
  carryOutOn(id, {
    ask: () => streamApi.putEditSettings({ id, setting }),
    take: () => {
      usePostsStore.getState().actions.updateSettingsForContent(id, setting);
      if (setting.isImportant !== false) return;
      contentPorts.dropFromImportantFeeds(id);
      useTimelineStore.getState().actions.removeContentFeedImportantById(id);
    },
    fail: (failure) => {
      if (codeOf(failure) !== ResponseCode.Post.NO_EDIT_SETTING_PERMISSION_AT_GROUP) return false;
      const { meta } = failure as { meta?: { errors?: { groupsDenied?: string[] } } };
      const denied = audiences.filter((group) => meta?.errors?.groupsDenied?.includes(group.id));
      const names = denied.map(({ name }) => name).join(', ');
      showAlert({
        useV45: true,
        title: 'post:post_setting_permissions_alert.title',
        children: <ContentAlertPermissionSettings audienceListNames={names} />,
        cancelBtn: true,
        onConfirm: null,
      });
      return true;
    },
  });
