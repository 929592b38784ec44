import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ContentRecord } from '../../api/contentTypes';
import { ContentPage } from '../../components/ContentPage/ContentPage';
import { PostViewPlaceholder } from '../../components/Post/PostViewPlaceholder';
import { showRefusedDeletion } from '../../components/Post/showRefusedDeletion';
import type { ScreenProps } from '../../navigation/routeParams';
import { isScheduledContent } from '../../store/content/isScheduledContent';
import { toCamelCase } from '../../utils/keyCase';
import { ContentScheduleView } from '../compose/schedule/ContentScheduleView';
import { PostDetailContentHeader } from './PostDetailContentHeader';

/** As screens and as links write them. */
interface PostDetailParams {
  postId?: string;
  commentId?: string;
  focusComment?: boolean;
  scrollToBottom?: boolean;
  notiId?: string;
}

function Schedule({ data }: { data: ContentRecord }) {
  const { bottom } = useSafeAreaInsets();
  return (
    isScheduledContent(data.status) && (
      <ContentScheduleView content={data} style={{ paddingBottom: bottom }} />
    )
  );
}

/** A post in full, with its comments. */
export function PostDetailScreen({ route, navigation }: ScreenProps<'post-detail'>) {
  const { postId = '', ...params } = toCamelCase(route.params ?? {}) as PostDetailParams;
  return (
    <ContentPage
      {...params}
      id={postId}
      type="POST"
      navigation={navigation}
      titleFade={[100, 120]}
      placeholder={<PostViewPlaceholder />}
      Content={PostDetailContentHeader}
      Below={Schedule}
      handleDeleteError={showRefusedDeletion}
    />
  );
}
