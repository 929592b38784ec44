import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ViewSpacing } from '../../../baseComponents/ViewSpacing';
import { useT } from '../../../locales/i18n';
import { usePostsContainingVideoInProgressStore } from '../../../store/content/postsContainingVideoInProgressStore';

/** The service lists this many posts at most; then there may be more. */
const counted = 10;

/** Says that the member's own videos are not ready for others yet. */
export function VideoProcessingNotice() {
  const t = useT();
  const { total, hasNextPage, actions } = usePostsContainingVideoInProgressStore();
  if (total === 0) return null;
  const count = `${total}${hasNextPage && total >= counted ? '+' : ''}`;
  const text =
    total > 1
      ? t('home:notice_posts_video_uploading').replace('{count}', () => count)
      : t('home:notice_post_video_uploading');
  return (
    <>
      <ViewSpacing height={16} />
      <View style={tw('flex-row items-center gap-base px-large py-base bg-colorBackgroundPrimary')}>
        <Icon icon="CirclePlay" size={20} />
        <TextComponentV45 variant="bodyMRegular" className="flex-1">
          {text}
        </TextComponentV45>
        <IconButtonComponent.Tertiary
          type="subtle"
          icon="iconClose"
          iconSize={14}
          aria-label={t('common:btn_close')}
          onPress={() => actions.setTotal(0)}
        />
      </View>
    </>
  );
}
