import { useState } from 'react';

import { streamApi } from '../../api/streamApi';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import type { Classes } from '../../baseComponents/v4.5/tw';
import { carryOutOn } from '../../store/content/carryOutOn';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { getLocationTracking } from './getLocationTracking';
import { useRouteName } from './useRouteName';

const isOver = (expireTime?: string | null) => Boolean(expireTime) && Date.parse(expireTime!) <= Date.now();

interface ButtonMarkAsReadProps {
  postId: string;
  isLite?: boolean;
  className?: Classes;
}

/** Lets a member say that an important content was read. */
export function ButtonMarkAsRead({ postId, isLite = false, className }: ButtonMarkAsReadProps) {
  const route = useRouteName();
  const [loading, setLoading] = useState(false);
  const setting = usePostsStore(postsSelector.getSetting(postId));
  const isRead = usePostsStore(postsSelector.getMarkedRead(postId));
  if (!setting?.isImportant || isRead || isOver(setting.importantExpiredAt)) return null;

  const markAsRead = async () => {
    setLoading(true);
    await carryOutOn(postId, {
      isQuiet: true,
      ask: () => streamApi.putMarkAsRead(postId),
      take: () => {
        const { posts, actions } = usePostsStore.getState();
        actions.updatePostById(postId, { markedReadPost: true, markedReadSuccess: true });
        trackEvent({
          event: TrackingEvent.IMPORTANT_MARKED,
          properties: { content_type: posts[postId]?.type, location: getLocationTracking(route) },
        });
      },
    });
    setLoading(false);
  };
  return (
    <ButtonV45.Primary
      type="ghost"
      useI18n
      className={className}
      loading={loading}
      icon={isLite ? 'iconDoubleCheckOutlined' : undefined}
      onPress={() => void markAsRead()}
    >
      {isLite ? 'common:btn_read' : 'post:mark_as_read'}
    </ButtonV45.Primary>
  );
}
