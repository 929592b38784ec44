import type { ContentRecord } from '../../api/contentTypes';
import { RecordHeader } from '../Content/RecordHeader';
import { showRefusedDeletion } from './showRefusedDeletion';

/** The header of a post: who published it, and its menu. */
export const PostHeader = ({ data, useDefaultMenu }: { data: ContentRecord; useDefaultMenu: boolean }) => (
  <RecordHeader
    data={data}
    type="POST"
    hasMenu={useDefaultMenu}
    handleDeletePostError={(groupIds) => showRefusedDeletion(data, groupIds)}
  />
);
