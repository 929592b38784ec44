import { useEffect, useState } from 'react';
import { View } from 'react-native';

import type { ContentSetting, PostType } from '../../api/contentTypes';
import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { CheckBoxListItemWrapper } from '../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { currentModal } from '../../store/currentModal';
import { SheetSpinner } from '../Content/SheetSpinner';
import type { ImportantState } from './importantExpiry';
import { MarkImportant } from './MarkImportant';
import { putEditSettings } from './putEditSettings';

interface Settings {
  important: ImportantState;
  canComment: boolean;
  canReact: boolean;
}

/** A mark that has expired is none. */
function settingsOf({ isImportant, importantExpiredAt, canComment, canReact }: ContentSetting): Settings {
  const isOver = Boolean(importantExpiredAt) && Date.parse(importantExpiredAt!) <= Date.now();
  const active = Boolean(isImportant) && !isOver;
  return {
    important: { active, expiresTime: (active && importantExpiredAt) || null },
    canComment: canComment ?? true,
    canReact: canReact ?? true,
  };
}

const toSetting = ({ important: { active, expiresTime }, canComment, canReact }: Settings) => ({
  isImportant: active,
  importantExpiredAt: expiresTime,
  canComment,
  canReact,
});

const switches = [
  ['canComment', 'post:create_post.people_can_comment_this_content'],
  ['canReact', 'post:create_post.people_can_react_this_content'],
] as const;

interface ContentSettingsModalProps {
  /** Missing for a series that is not created yet. */
  contentId?: string;
  contentType: PostType;
  /** The settings so far of a series that is not created yet. */
  unsaved?: ContentSetting;
  /** Is told what was saved. */
  onSaved?: (setting: ReturnType<typeof toSetting>) => void;
}

/** Whether a content is important, and what its readers may do with it. */
export function ContentSettingsModal({
  contentId = '',
  contentType,
  unsaved,
  onSaved,
}: ContentSettingsModalProps) {
  const foot = useToastFoot();
  const setting = usePostsStore(postsSelector.getSetting(contentId)) ?? unsaved;
  const audience = usePostsStore(postsSelector.getAudience(contentId));
  /** The others follow what comes: another administrator may have changed them. */
  const [edited, setEdited] = useState<Partial<Settings>>({});
  const [isSaving, setSaving] = useState(false);
  useEffect(() => {
    if (contentId) void usePostsStore.getState().actions.getContentDetail(contentId, contentType, false);
  }, [contentId, contentType]);

  const held = setting && settingsOf(setting);
  const current = held && { ...held, ...edited };
  const hasChanged = current && JSON.stringify(toSetting(held)) !== JSON.stringify(toSetting(current));
  const save = async () => {
    if (!current) return;
    const sent = toSetting(current);
    const close = currentModal();
    setSaving(true);
    const isSaved =
      !contentId || (await putEditSettings({ id: contentId, setting: sent, audiences: audience?.groups }));
    setSaving(false);
    if (!isSaved) return;
    onSaved?.(sent);
    if (contentId) {
      // With what was said before comments were switched off.
      const isOpenAgain = sent.canComment && !held?.canComment;
      void usePostsStore.getState().actions.getContentDetail(contentId, contentType, false, isOpenAgain);
    }
    close();
  };
  return (
    <View style={tw('px-large pb-large gap-large')}>
      <TextComponentV45 variant="h5SemiBold" useI18n role="heading">
        post:create_post.content_settings
      </TextComponentV45>
      {current ? (
        <View style={tw('rounded-lg p-large gap-large bg-colorBackgroundPrimary')}>
          <MarkImportant
            type={contentType}
            value={current.important}
            onChange={(important) => setEdited({ ...edited, important })}
          />
          {contentType !== 'SERIES' && <DividerV45 />}
          {contentType !== 'SERIES' &&
            switches.map(([field, title]) => (
              <CheckBoxListItemWrapper.Switch
                key={field}
                title={title}
                titleVariant="bodyMMedium"
                useI18n
                switchProps={{
                  isChecked: current[field],
                  onValueChanged: (isOn) => setEdited({ ...edited, [field]: isOn }),
                }}
              />
            ))}
        </View>
      ) : (
        <SheetSpinner />
      )}
      <View ref={foot}>
        <ButtonV45.Primary
          size="large"
          useI18n
          loading={isSaving}
          disabled={!hasChanged || isSaving}
          onPress={() => void save()}
        >
          common:btn_save
        </ButtonV45.Primary>
      </View>
    </View>
  );
}
