import type { ContentActor } from '../../api/contentTypes';
import { userApi } from '../../api/userApi';
import { deviceEvents } from '../../platform/deviceEvents';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';

/** A member who was chosen while composing: from the suggestions, or the author one replies to. */
type ChosenUser = ContentActor & { data?: ContentActor };

/** "@" and what follows it, up to the cursor. */
export const AT_MENTION_REGEX = /\B(@([^@\r\n]*))$/i;
export const MENTION_COMPLETED = 'mention-input-on-complete-mention';
const pageSize = 10;

export const getMatchTermForAtMention = (text: string) =>
  AT_MENTION_REGEX.exec(/^from: ?@/.test(text) ? text.replace('@', '') : text)?.[2]?.toLowerCase();

const initialState = {
  fullContent: '',
  key: undefined as string | undefined,
  loading: false,
  data: [] as ContentActor[],
  tempSelected: {} as Record<string, ChosenUser>,
};

type State = typeof initialState & { canLoadMore?: boolean; error?: unknown };
interface MentionInputStore extends State {
  setFullContent: (text: string) => void;
  setData: (users: ContentActor[]) => void;
  addTempSelected: (users: State['tempSelected']) => void;
  doCompleteMention: (completion: {
    item: ContentActor;
    text: string;
    cursorPosition?: number;
  }) => Promise<{ _cursorPosition: number; completedDraft: string }>;
  doRunSearch: (groupIds: string[], text: string, isTerm?: boolean) => Promise<void>;
  reset: () => void;
}

const mentionInputStore = (set: Set<MentionInputStore>, get: Get<MentionInputStore>): MentionInputStore => {
  const put = putInto(set);
  /** Raised by every reset: an answer to an earlier search is dropped. */
  let subject = 0;
  const endSearch = () => {
    subject++;
    return { loading: false, key: undefined, error: undefined, canLoadMore: false };
  };
  return {
    ...initialState,
    setFullContent: (fullContent) => put({ fullContent }, 'setFullContent'),
    setData: (data) => put({ ...endSearch(), data }, 'setData'),
    addTempSelected: (users) => put({ tempSelected: { ...get().tempSelected, ...users } }, 'addTempSelected'),

    doCompleteMention: async ({ item, text, cursorPosition }) => {
      const cursor = cursorPosition || text.length;
      const head = text.slice(0, cursor).replace(AT_MENTION_REGEX, () => `@${item.username} `);
      const fullContent = head + text.slice(cursor);
      deviceEvents.emit(MENTION_COMPLETED, fullContent);
      const chosen = { [item.username ?? '']: { id: item.id, data: item } };
      const tempSelected = { ...get().tempSelected, ...chosen };
      put({ ...endSearch(), data: [], fullContent, tempSelected }, 'completeMention');
      return { _cursorPosition: cursor, completedDraft: fullContent };
    },

    doRunSearch: async (groupIds, text, isTerm = false) => {
      const { loading, key, data, fullContent } = get();
      const term = isTerm ? text : getMatchTermForAtMention(text);
      // The next page of one search waits for the last; another name overtakes it.
      if (loading && key === term) return;
      if (term === undefined || term.endsWith(' ')) {
        put({ ...endSearch(), data: [] }, 'runSearchReset');
        return;
      }
      const search = ++subject;
      const isNew = key !== term;
      put({ loading: true, key: term }, 'runSearch');
      try {
        const answer = await userApi.getSearchMentionAudiences({
          groupIds,
          key: term,
          limit: pageSize,
          offset: isNew ? 0 : data.length,
        });
        if (search !== subject) return;
        const found = (answer.data as ContentActor[] | undefined) ?? [];
        const page = fullContent ? found : [];
        const canLoadMore = found.length === pageSize;
        put(
          {
            loading: false,
            data: isNew ? page : [...get().data, ...page],
            canLoadMore,
            key: canLoadMore ? term : undefined,
          },
          'runSearchSuccess',
        );
      } catch (error) {
        if (search === subject) put({ loading: false, key: undefined, error }, 'runSearchError');
      }
    },

    reset: () => {
      subject++;
      resetStore(initialState, set);
    },
  };
};

/** What is typed after an "@", who may be meant, and who was chosen. One for the whole app. */
export const useMentionInputStore = ofMember('mentionInputStore', createStore(mentionInputStore));

/**
 * For a composer that opens: returns what ends it. Only what was chosen in it is forgotten, since half a comment on a page
 * below may mention somebody, too.
 */
export function ownMentions() {
  const others = Object.keys(useMentionInputStore.getState().tempSelected);
  return () => {
    const { tempSelected, addTempSelected, reset } = useMentionInputStore.getState();
    reset();
    addTempSelected(
      Object.fromEntries(Object.entries(tempSelected).filter(([name]) => others.includes(name))),
    );
  };
}
