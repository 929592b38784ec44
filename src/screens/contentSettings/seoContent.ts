import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { ResponseCode } from '../../config/responseCode';
import { ToastType } from '../../config/toastType';
import { t } from '../../locales/i18n';
import { carryOutOn, forgetIfGone } from '../../store/content/carryOutOn';
import { usePostsStore } from '../../store/content/postsStore';
import { createStore, resetStore, type Set } from '../../store/createStore';
import { showToast } from '../../store/modalStore';
import { ofMember } from '../../store/ofMember';
import { codeOf } from '../../utils/codeOf';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import type { SEOFormValues } from './seoForm';

function showRefusal(contentId: string, failure: unknown) {
  const [group] = usePostsStore.getState().posts[contentId]?.audience?.groups ?? [];
  const texts: Partial<Record<string, string>> = {
    [ResponseCode.Post.CONTENT_NO_CRUD_PERMISSION_AT_GROUP]: t(
      'seo:error.you_dont_have_permission_at_group',
      {
        name: group?.name ?? '',
      },
    ),
    [ResponseCode.Post.POST_DELETED]: t('seo:error.content_is_not_available'),
  };
  texts[ResponseCode.Post.ACCESS_DENIED] = texts[ResponseCode.Post.CONTENT_NO_CRUD_PERMISSION_AT_GROUP];
  const content = texts[String(codeOf(failure))] ?? t('seo:error.failed_to_publish_seo_content');
  showToast({ content, type: ToastType.ERROR });
  return true;
}

interface SEOContentStore {
  /** By content: its publication is on its way, also when its form was left meanwhile. */
  isLoading: Record<string, boolean | undefined>;
  reset: () => void;
}
const initialState: Pick<SEOContentStore, 'isLoading'> = { isLoading: {} };
const seoContentStore = (set: Set<SEOContentStore>): SEOContentStore => ({
  ...initialState,
  reset: () => resetStore(initialState, set),
});
export const useSEOContentStore = ofMember('seoContentStore', createStore(seoContentStore));

interface Publication {
  contentId: string;
  values: SEOFormValues;
  isUpdate: boolean;
}

/** Holds the buttons of a content's form while something is on its way. */
async function holding<Answer>(contentId: string, answer: Promise<Answer>) {
  const hold = (isLoading: boolean) =>
    useSEOContentStore.setState((state) => void (state.isLoading[contentId] = isLoading));
  hold(true);
  try {
    return await answer;
  } finally {
    hold(false);
  }
}

async function publish({ contentId, values, isUpdate }: Publication) {
  const { title, description, images } = values;
  const body = { title: title.trim(), description: description.trim(), metadata: { images } };
  const isSame = sameMember();
  try {
    const { data } = await streamApi[isUpdate ? 'updateSEO' : 'publishSEO'](contentId, body);
    if (!isSame()) return undefined;
    if (!data) throw new Error('The answer holds no publication.');
    const { posts, actions } = usePostsStore.getState();
    actions.updatePostById(contentId, { isPublishedSeo: true, slugSeo: data.slug });
    trackEvent({
      event: isUpdate ? TrackingEvent.EDIT_SEO_CONTENT : TrackingEvent.PUBLIC_SEO_CONTENT,
      properties: { content_type: posts[contentId]?.type, ...(isUpdate && { action: 'Save' }) },
    });
    return { slug: data.slug };
  } catch (failure) {
    if (isSame()) {
      forgetIfGone(contentId, failure);
      showRefusal(contentId, failure);
    }
    return undefined;
  }
}

/** Publishes a content for search engines, or changes how it shows there. Resolves with its public name. */
export const publishSEO = (publication: Publication) => holding(publication.contentId, publish(publication));

const withdraw = (contentId: string) =>
  carryOutOn(contentId, {
    ask: () => streamApi.unpublishSEO(contentId),
    take: () => {
      const { posts, actions } = usePostsStore.getState();
      actions.updatePostById(contentId, { isPublishedSeo: false, slugSeo: undefined });
      trackEvent({
        event: TrackingEvent.EDIT_SEO_CONTENT,
        properties: { content_type: posts[contentId]?.type, action: 'Unpublished' },
      });
    },
    fail: (failure) => showRefusal(contentId, failure),
  });

/** Takes a content off the public web site. Resolves with whether the service has done it. */
export const unpublishSEO = (contentId: string) => holding(contentId, withdraw(contentId));
