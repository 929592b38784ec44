import type { UnreadChannelRecord } from '../api/chatApiConfig';
import { own } from '../utils/own';
import { parseSafe } from '../utils/parseSafe';

/** Names of the events that the chat websocket sends. */
export const ChatSocketEvent = {
  HELLO: 'hello',
  POSTED: 'posted',
  POST_EDITED: 'post_edited',
  POST_DELETED: 'post_deleted',
  POST_UNREAD: 'post_unread',
  CHANNEL_CONVERTED: 'channel_converted',
  CHANNEL_CREATED: 'channel_created',
  CHANNEL_DELETED: 'channel_deleted',
  CHANNEL_UNARCHIVED: 'channel_restored',
  CHANNEL_UPDATED: 'channel_updated',
  CHANNEL_VIEWED: 'channel_viewed',
} as const;

/** What the chat websocket sends: an event, or the reply to a frame of ours. Its keys are the wire's. */
export interface ChatSocketFrame {
  event?: string;
  data?: { mentions?: string; post?: string; channel_id?: string; mention_count_root?: number } | null;
  broadcast?: { channel_id?: string } | null;
  seq?: number;
  seq_reply?: number;
  error?: { status_code?: number };
}

type Channels = Record<string, UnreadChannelRecord>;
type Change = { id?: string; mentionCountRoot: number } | undefined;

export function handlePostedEvent(
  { data, broadcast }: ChatSocketFrame,
  channels: Channels,
  chatUserId?: string,
): Change {
  const mentions = parseSafe<unknown>(data?.mentions);
  const post = parseSafe<{ root_id?: string }>(data?.post);
  if (!Array.isArray(mentions) || !mentions.includes(chatUserId) || !post || post.root_id) return undefined;
  const id = broadcast?.channel_id;
  return { id, mentionCountRoot: (own(channels, id ?? '')?.mentionCountRoot ?? 0) + 1 };
}

export const handleChannelViewedEvent = ({ data }: ChatSocketFrame): Change => ({
  id: data?.channel_id,
  mentionCountRoot: 0,
});

export const handlePostUnreadEvent = ({ data, broadcast }: ChatSocketFrame): Change =>
  data?.mention_count_root === undefined
    ? undefined
    : { id: broadcast?.channel_id, mentionCountRoot: data.mention_count_root };
