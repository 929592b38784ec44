import { chatApi } from '../api/chatApi';
import type { UnreadChannelRecord } from '../api/chatApiConfig';
import { convertArrayToObject } from '../utils/convertArrayToObject';
import {
  type ChatSocketFrame,
  ChatSocketEvent,
  handleChannelViewedEvent,
  handlePostedEvent,
  handlePostUnreadEvent,
} from './chatEvents';
import { createStore, type Get, resetStore, type Set } from './createStore';
import { ofMember } from './ofMember';

const initialState = { unreadChannels: {} as Record<string, UnreadChannelRecord> };

interface ChatStore {
  /** By channel id. */
  unreadChannels: Record<string, UnreadChannelRecord>;
  initChat: () => Promise<void>;
  handleChatEvent: (chatUserId: string | undefined, frame: ChatSocketFrame) => void;
  reset: () => void;
}

const chatStore = (set: Set<ChatStore>, get: Get<ChatStore>): ChatStore => ({
  ...initialState,
  initChat: async () => {
    try {
      const { data } = await chatApi.init();
      const unreadChannels = convertArrayToObject(data, 'channelId');
      set((state) => void Object.assign(state, { unreadChannels }), 'initChat');
    } catch {
      // the channels known so far stay
    }
  },
  handleChatEvent: (chatUserId, frame) => {
    const { unreadChannels } = get();
    const changeFor = () => {
      switch (frame.event) {
        case ChatSocketEvent.POSTED:
          return handlePostedEvent(frame, unreadChannels, chatUserId);
        case ChatSocketEvent.CHANNEL_VIEWED:
          return handleChannelViewedEvent(frame);
        case ChatSocketEvent.POST_UNREAD:
          return handlePostUnreadEvent(frame);
      }
    };
    const channel = changeFor();
    if (!channel?.id) return;
    const changed = { ...unreadChannels, [channel.id]: channel };
    set((state) => void Object.assign(state, { unreadChannels: changed }), 'handleChatEvent');
  },
  reset: () => resetStore(initialState, set),
});

/** The channels of the companion chat app in which the member is mentioned. */
export const useChatStore = ofMember('chatStore', createStore(chatStore));

/** `useChatStore(getUnreadChannelCount)` counts the channels with unread mentions. */
export const getUnreadChannelCount = ({ unreadChannels }: ChatStore) =>
  Object.values(unreadChannels).filter(({ mentionCountRoot }) => mentionCountRoot > 0).length;
