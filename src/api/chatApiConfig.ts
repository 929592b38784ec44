import type { ContentActor, ReportReasonCount } from './contentTypes';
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

/** A chat message of the member's own that was hidden after reports. Its id is the report's. */
export interface ReportedMessageRecord {
  id: string;
  reportedMember?: ContentActor;
  targetCreateAt?: string;
  message?: string;
  files?: { id: string; name: string }[];
  reasonStats?: ReportReasonCount[];
  /** When it was hidden. */
  processedAt?: string;
}

export interface ReportedMessages {
  reports?: ReportedMessageRecord[];
  hasNextPage?: boolean;
  before?: string | null;
}

/** What the app asks of the chat. */
export const chatApiConfig = {
  init: () => group.get<UnreadChannelRecord[]>('chat/channels/unread'),
  getReportedMessages: (query?: Query) => chat.get('me/reports', { params: query }),
  getReportedMessageDetail: (reportId: string) => chat.get(`me/reports/${segment(reportId)}`),
};
