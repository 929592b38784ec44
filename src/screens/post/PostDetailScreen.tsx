import { ContentPage } from '../../components/ContentPage/ContentPage';
import { showRefusedDeletion } from '../../components/Post/showRefusedDeletion';
import type { ScreenProps } from '../../navigation/routeParams';
import { toCamelCase } from '../../utils/keyCase';
import { ScheduleBelow } from '../compose/schedule/ScheduleBelow';
import { PostDetailContentHeader } from './PostDetailContentHeader';
import { PostDetailPlaceholder } from './PostDetailPlaceholder';

/** As screens and as links write them. */
interface PostDetailParams {
  postId?: string;
  commentId?: string;
  focusComment?: boolean;
  scrollToBottom?: boolean;
  notiId?: string;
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
      placeholder={<PostDetailPlaceholder />}
      Content={PostDetailContentHeader}
      Below={ScheduleBelow}
      handleDeleteError={showRefusedDeletion}
    />
  );
}
