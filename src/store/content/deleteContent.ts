import type { PostType } from '../../api/contentTypes';
import { serviceNow } from '../../api/serviceClock';
import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { timeOut } from '../../utils/timeOut';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { carryOut } from '../carryOut';
import { usePostsStore } from './postsStore';
import { useSearchStore } from './searchStore';

const requests = {
  POST: (id: string) => streamApi.deletePost(id),
  ARTICLE: (id: string) => streamApi.deleteArticle(id),
  SERIES: (id: string) => streamApi.deleteSeries(id),
} satisfies Record<PostType, unknown>;

/** Milliseconds in which the page of a content that is gone closes. */
const leaving = 500;

export interface Deletion {
  id: string;
  callbackSuccess?: () => void;
  /** Is told the groups that refused. */
  callbackError?: (groupsDenied: unknown[]) => void;
}

export async function deleteContent(
  type: PostType,
  { id, callbackSuccess, callbackError }: Deletion,
): Promise<void> {
  if (!id) return;
  const record = usePostsStore.getState().posts[id];
  await carryOut({
    ask: () => requests[type](id),
    settled: [ResponseCode.Post.POST_DELETED],
    take: async () => {
      // Pages that were asked for earlier may still bring it: their record is older.
      const updatedAt = new Date(serviceNow()).toISOString();
      usePostsStore.getState().actions.updatePostById(id, { deleted: true, updatedAt });
      useSearchStore.getState().actions.updateContent(id, { deleted: true });
      callbackSuccess?.();
      trackEvent({
        event: TrackingEvent.CONTENT_DELETED,
        properties: { content_type: type, identify: record?.scope, content_status: record?.status },
      });
      await timeOut(leaving);
    },
    fail: (failure) => {
      const { meta } = (failure ?? {}) as { meta?: { errors?: { groupsDenied?: unknown[] } } };
      const groups = meta?.errors?.groupsDenied;
      if (groups && callbackError) callbackError(groups);
      return Boolean(groups && callbackError);
    },
  });
}
