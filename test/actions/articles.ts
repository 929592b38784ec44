/*
 * Lists what an author can do with an article, from beginning it to showing it on the web and
 * deleting it. Apart from beginning one, each action starts with `ownArticle`, which makes an
 * existing article the member's own and opens it in the composer. For these, `isShown` looks at
 * the copy in the posts store, not at what the backend holds.
 */
import type { Content } from '../../backend/world/contents.ts';
import { articleSaver } from '../../src/screens/article/compose/articleSaver';
import { useCreateArticleStore } from '../../src/screens/article/compose/createArticleStore';
import { publishInHand, saveArticle } from '../../src/screens/article/compose/saveArticle';
import { publishSEO, unpublishSEO } from '../../src/screens/contentSettings/seoContent';
import { deleteContent } from '../../src/store/content/deleteContent';
import { usePostsStore } from '../../src/store/content/postsStore';
import type { Action, Fresh } from './action';
import { contentThat } from './world';

/**
 * Reads the store anew at each call; a state kept from before a press would not show what the
 * press changed.
 */
const inHand = () => useCreateArticleStore.getState();
const shown = (id: string) => usePostsStore.getState().posts[id];

/** An article of the member's own, open in its composer. */
async function ownArticle(backend: Fresh, userId: string, changes: Partial<Content> = {}) {
  // Asks for an article in whose groups the member is, without exception; one with no groups
  // passes too.
  const article = contentThat(backend, 'ARTICLE', ({ groupIds }) =>
    groupIds.every((id) => backend.state.groups.get(id)!.members.has(userId)),
  );
  // Comes before the article is opened, so that the composer loads it with the new author and
  // status.
  Object.assign(article, { actorId: userId, ...changes });
  await inHand().actions.openArticle(article.id);
  return article.id;
}

/** Saves another title. */
const retitled = (status: Content['status']) => async (backend: Fresh, userId: string) => {
  const id = await ownArticle(backend, userId, { status });
  inHand().actions.change({ title: 'On leeks' });
  return { press: () => saveArticle(), isShown: () => shown(id)?.title === 'On leeks' && !inHand().loading };
};

const publication = (isUpdate: boolean) => async (backend: Fresh, userId: string) => {
  const contentId = await ownArticle(backend, userId);
  const values = { title: 'On leeks', description: '', images: [] };
  // An update needs something published, so the first publication is made here and the press makes
  // the second.
  if (isUpdate) await publishSEO({ contentId, values, isUpdate: false });
  let slug: string | undefined;
  return {
    press: async () => {
      slug = (await publishSEO({ contentId, values, isUpdate }))?.slug;
    },
    // Before an update the flag may be true already. The slug is set by the press alone, so it
    // shows that this publication was answered.
    isShown: () => Boolean(slug) && shown(contentId)?.isPublishedSeo === true,
  };
};

export const articleActions: Record<string, Action> = {
  'begin an article': {
    route: 'POST /v1/content/articles',
    begin: () => ({ press: () => inHand().actions.createArticle(), isShown: () => inHand().isLoaded }),
  },
  'change an article': { route: 'PUT /v1/content/articles/:id', begin: retitled('PUBLISHED') },
  'change the draft of an article': { route: 'PATCH /v1/content/articles/:id', begin: retitled('DRAFT') },
  'publish an article': {
    route: 'PUT /v1/content/articles/:id/publish',
    begin: async (backend, userId) => {
      const id = await ownArticle(backend, userId, { status: 'DRAFT' });
      articleSaver.start(id);
      return { press: () => publishInHand(() => {}), isShown: () => shown(id)?.status === 'PUBLISHED' };
    },
  },
  'delete an article': {
    route: 'DELETE /v1/content/articles/:id',
    begin: async (backend, userId) => {
      const id = await ownArticle(backend, userId);
      // The post has to be in the store and marked as deleted; one that is absent counts as not
      // shown.
      return { press: () => deleteContent('ARTICLE', { id }), isShown: () => Boolean(shown(id)?.deleted) };
    },
  },
  'publish a content on the web': { route: 'POST /v1/content/seo-contents/:id', begin: publication(false) },
  'change how a content shows on the web': {
    route: 'PUT /v1/content/seo-contents/:id',
    begin: publication(true),
  },
  'take a content off the web': {
    route: 'PATCH /v1/content/seo-contents/:id/unpublish',
    begin: async (backend, userId) => {
      // Publishes by pressing the other action's button. That attempt doesn't hand out the
      // article's id, so it is read from the composer, where the article is still open.
      const { press } = await publication(false)(backend, userId);
      await press();
      return {
        press: () => unpublishSEO(inHand().id),
        // Strictly false: a post that is absent, or has no flag, doesn't count as taken off.
        isShown: () => shown(inHand().id)?.isPublishedSeo === false,
      };
    },
  },
};
