import type { MediaVideo } from '../../api/contentTypes';
import { UploadingFile } from '../../components/Media/UploadingFile';
import { PostVideoPlayer } from '../../components/Video/PostVideoPlayer';
import { ResourceUploadType } from '../../config/resourceUploadType';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { showUploadError } from './showUploadError';

/** The post's one video: on its way as a row, then as readers will see it. */
export function PostSelectVideoItem() {
  const video = useCreatePostStore((state) => state.createPost.video);
  const postId = useCreatePostStore((state) => state.createPost.id);
  if (!video) return null;
  const remove = () => useCreatePostStore.getState().actions.updateCreatePost({ video: undefined });
  if (video.thumbnails?.length) {
    return <PostVideoPlayer data={video as MediaVideo} postId={postId} onPressClose={remove} />;
  }
  return (
    <UploadingFile
      file={video}
      uploadType={ResourceUploadType.postVideo}
      onClose={remove}
      onError={() => showUploadError('video')}
      style={{ marginHorizontal: 0 }}
    />
  );
}
