import { Keyboard } from 'react-native';

import type { ContentRecord } from '../../api/contentTypes';
import { rootNavigation } from '../../navigation/navigation';
import { ContentHeader } from '../Content/ContentHeader';
import { MenuContent } from '../Content/MenuContent';
import { showSheet } from '../Content/showSheet';
import { trackContentRead } from '../Content/trackContentRead';
import { showRefusedDeletion } from './showRefusedDeletion';

/** Who published a post, and its menu. */
export function PostHeader({ data, useDefaultMenu }: { data: ContentRecord; useDefaultMenu: boolean }) {
  const { id, actor, audience, createdAt, publishedAt, scope } = data;
  const openPost = () => {
    rootNavigation.navigate('post-detail', { post_id: id });
    trackContentRead('POST', 'CONTENT_HEADER');
  };
  const openMenu = () => {
    Keyboard.dismiss();
    showSheet(
      <MenuContent
        data={data}
        contentType="POST"
        handleDeletePostError={(groupIds) => showRefusedDeletion(data, groupIds)}
      />,
    );
  };
  return (
    <ContentHeader
      postId={id}
      actor={actor}
      audience={audience}
      createdAt={createdAt}
      publishedAt={publishedAt}
      scope={scope}
      onPressHeader={openPost}
      onPressMenu={useDefaultMenu && openMenu}
    />
  );
}
