import type { ContentRecord, PostType } from '../../api/contentTypes';
import { ContentHeader } from './ContentHeader';
import { openContent } from './openContent';
import { showContentMenu } from './showContentMenu';
import { trackContentRead } from './trackContentRead';

interface RecordHeaderProps {
  data: ContentRecord;
  type: PostType;
  disabled?: boolean;
  hasMenu?: boolean;
  /** Told the groups in which a post may not be deleted. */
  handleDeletePostError?: (groupIds: unknown[]) => void;
}

/** The header of a content's card: who published it, where and when, and its menu. A press opens the content. */
export function RecordHeader({
  data,
  type,
  disabled,
  hasMenu = true,
  handleDeletePostError,
}: RecordHeaderProps) {
  const { id, actor, audience, createdAt, publishedAt, scope } = data;
  const openMenu = () => showContentMenu({ data, contentType: type, handleDeletePostError });
  return (
    <ContentHeader
      postId={id}
      actor={actor}
      audience={audience}
      createdAt={createdAt}
      publishedAt={publishedAt}
      scope={scope}
      disabled={disabled}
      onPressHeader={() => {
        openContent({ id, type });
        trackContentRead(type, 'CONTENT_HEADER');
      }}
      onPressMenu={hasMenu && openMenu}
    />
  );
}
