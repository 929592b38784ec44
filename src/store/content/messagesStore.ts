import { chatApi } from '../../api/chatApi';
import type { ReportedMessageRecord } from '../../api/chatApiConfig';
import { sameMember } from '../../api/memberSession';
import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';

const initialState = { messages: {} as Record<string, ReportedMessageRecord> };

interface MessagesStore {
  messages: Record<string, ReportedMessageRecord>;
  actions: {
    addToMessages: (messages: ReportedMessageRecord[]) => void;
    /** Rejects with what went wrong: only its page tells of it. */
    getReportedMessageDetail: (reportId: string) => Promise<void>;
  };
  reset: () => void;
}

const messagesStore = (set: Set<MessagesStore>): MessagesStore => {
  const addToMessages = (messages: ReportedMessageRecord[]) =>
    set((state) => {
      for (const message of messages) state.messages[message.id] = message;
    }, 'addToMessages');
  return {
    ...initialState,
    actions: {
      addToMessages,
      getReportedMessageDetail: async (reportId) => {
        const isSame = sameMember();
        const message = (await chatApi.getReportedMessageDetail(
          reportId,
        )) as unknown as ReportedMessageRecord;
        // It is shown under the id that was asked for.
        if (isSame()) addToMessages([{ ...message, id: reportId }]);
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** Chat messages of the member's own that were hidden after reports. */
export const useMessagesStore = ofMember('messagesStore', createStore(messagesStore));
