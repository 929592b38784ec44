import { sameMember } from '../../../api/memberSession';
import { streamApi } from '../../../api/streamApi';
import { AppConfig } from '../../../config/appConfig';
import { timeOut } from '../../../utils/timeOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../../createStore';
import { latestRequest } from '../../latestRequest';
import { ofMember } from '../../ofMember';

/** What a member's own contents are sorted into. */
export const ContentManagementItemType = {
  CONTENT_DRAFT: 'CONTENT_DRAFT',
  CONTENT_SCHEDULED: 'CONTENT_SCHEDULED',
  CONTENT_PUBLISHED: 'CONTENT_PUBLISHED',
  HIDDEN_CONTENT: 'HIDDEN_CONTENT',
  HIDDEN_COMMENT: 'HIDDEN_COMMENT',
  HIDDEN_MESSAGE: 'HIDDEN_MESSAGE',
  QUIZZES_DRAFT: 'QUIZZES_DRAFT',
  QUIZZES_PUBLISHED: 'QUIZZES_PUBLISHED',
} as const;
export type ContentManagementItemType = keyof typeof ContentManagementItemType;

/** Milliseconds that a member who wants to write waits for a count. */
const patience = 1500;

const initialState = {
  contentCountsByType: Object.fromEntries(
    Object.keys(ContentManagementItemType).map((type) => [type, 0]),
  ) as Record<ContentManagementItemType, number>,
};
type State = typeof initialState;
interface ContentManagementStore extends State {
  actions: {
    getTotalContents: () => Promise<void>;
    getTotalQuizzes: () => Promise<void>;
    /** Whether there is room for one more draft. Without an answer the last count decides. */
    validateCreatingContent: (onValid?: () => void, onInvalid?: () => void) => Promise<void>;
  };
  reset: () => void;
}

const contentManagementStore = (
  set: Set<ContentManagementStore>,
  get: Get<ContentManagementStore>,
): ContentManagementStore => {
  const put = putInto(set);
  const { send } = latestRequest();
  const count = (
    key: string,
    ask: () => ReturnType<typeof streamApi.getTotalContents>,
    places: Partial<Record<ContentManagementItemType, string>>,
  ) =>
    send({
      key,
      ask,
      take: ({ data }) => {
        const counts = Object.entries(places).flatMap(([type, status]) =>
          typeof data?.[status] === 'number' ? [[type, data[status]]] : [],
        );
        put(
          { contentCountsByType: { ...get().contentCountsByType, ...Object.fromEntries(counts) } },
          `getTotal ${key}`,
        );
      },
      fail: () => {}, // the last counts hold
    });
  const getTotalContents = () =>
    count('contents', () => streamApi.getTotalContents(['DRAFT', 'WAITING_SCHEDULE']), {
      CONTENT_DRAFT: 'DRAFT',
      CONTENT_SCHEDULED: 'WAITING_SCHEDULE',
    });
  return {
    ...initialState,
    actions: {
      getTotalContents,
      getTotalQuizzes: () =>
        count('quizzes', () => streamApi.getTotalQuizzes(['DRAFT']), { QUIZZES_DRAFT: 'DRAFT' }),
      validateCreatingContent: async (onValid, onInvalid) => {
        const isSame = sameMember();
        await Promise.race([getTotalContents(), timeOut(patience)]);
        if (!isSame()) return;
        if (get().contentCountsByType.CONTENT_DRAFT < AppConfig.maxDrafts) onValid?.();
        else onInvalid?.();
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

export const useContentManagementStore = ofMember(
  'contentManagementStore',
  createStore(contentManagementStore),
);
