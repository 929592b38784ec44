import { methodsOf, type Query } from './endpoints';
import { segment } from './path';
import { apiProviders } from './providers';

const defaults = { useRetry: true, responseWithoutCode: true };
const group = methodsOf(apiProviders.orve, defaults);
const chat = methodsOf(apiProviders.orveChat, defaults);

export interface UnreadChannelRecord {
  channelId?: string;
  id?: string;
  /** Mentions of the member in posts that are no replies. */
  mentionCountRoot: number;
}

/** What the app asks of the chat. */
export const chatApiConfig = {
  init: () => group.get<UnreadChannelRecord[]>('chat/channels/unread'),
  getReportedMessages: (query?: Query) => chat.get('me/reports', { params: query }),
  getReportedMessageDetail: (reportId: string) => chat.get(`me/reports/${segment(reportId)}`),
};
