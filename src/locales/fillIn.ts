import { AppConfig } from '../config/appConfig';
import { own } from '../utils/own';

const vietnamese = {
  article: 'bài viết',
  comment: 'bình luận',
  community: 'cộng đồng',
  content: 'nội dung',
  group: 'nhóm',
  message: 'tin nhắn',
  post: 'bài đăng',
  user: 'người dùng',
};

/** The word for a kind of thing, such as "comment" or "Group", which code and services name in English. */
export function kindWord(kind: string, language: string) {
  const word = language === 'vi' ? own(vietnamese, kind.toLowerCase()) : undefined;
  if (!word) return kind;
  return /^[A-Z]/.test(kind) ? word[0]!.toUpperCase() + word.slice(1) : word;
}

/** The services send codes alone, so their texts take these from the app. */
export const limits: Record<string, number> = {
  'error:content.limit_attached_series': 3,
  'error:content.limit_audiences_per_content': AppConfig.maxAudiencesSelected,
  'error:content.limit_draft_contents': AppConfig.maxDrafts,
};

/** Said in place of a text that names groups, when nobody knows them. */
export const withoutGroupNames: Record<string, string> = {
  'error:content.no_crud_permission_at_group': 'error:content.no_crud_permission_at_some_group',
  'error:content.no_edit_setting_permission_at_group': 'error:content.no_edit_setting_permission',
};
