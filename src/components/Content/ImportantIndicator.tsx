import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { usePostsStore } from '../../store/content/postsStore';

/** The star of an important content, paler once the member has read it. */
export function ImportantIndicator({ contentId, className }: { contentId: string; className?: Classes }) {
  const t = useT();
  const isImportant = usePostsStore((state) => state.posts[contentId]?.setting?.isImportant);
  const isRead = usePostsStore((state) => state.posts[contentId]?.markedReadPost);
  if (!isImportant) return null;
  return (
    <View style={tw(className)}>
      <Icon
        icon="iconImportant"
        size={20}
        tintColor={isRead ? colorTokens.colorIconSecondary : colorTokens.colorIconBrand}
        aria-label={t('common:text_important')}
      />
    </View>
  );
}
