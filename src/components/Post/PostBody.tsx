import { View } from 'react-native';

import type { ContentActor, ContentRecord } from '../../api/contentTypes';
import { TagsView } from '../../baseComponents/v4.5/Hashtag/TagsView';
import { tw } from '../../baseComponents/v4.5/tw';
import { AppConfig } from '../../config/appConfig';
import { rootNavigation } from '../../navigation/navigation';
import { escapeMarkDown } from '../../utils/escapeMarkDown';
import { CollapsibleText } from '../CollapsibleText/CollapsibleText';
import { CopyableView } from '../CollapsibleText/CopyableView';
import { LinkPreview } from '../LinkPreview/LinkPreview';
import { Markdown } from '../Markdown/Markdown';
import { belowMarkdown } from '../Markdown/styles';
import { FileRow } from '../Media/FileRow';
import { FilesView } from '../Media/FilesView';
import { PostPhotoPreview } from '../Media/PostPhotoPreview';
import { TakePartInAQuiz } from '../Quiz/TakePartInAQuiz/TakePartInAQuiz';
import { openTag } from '../Tags/openTag';
import { PostVideoPlayer } from '../Video/PostVideoPlayer';

interface PostBodyProps {
  data: ContentRecord;
  /** A search result: shows what was found. */
  isLite?: boolean;
  /** Shows the whole text. */
  isPostDetail?: boolean;
  shouldShowDraftQuiz?: boolean;
  onPressMarkSeenPost?: () => void;
}

const openUser = ({ id }: ContentActor) => {
  if (id) rootNavigation.navigate('user-profile', { userId: id });
};

function Words({ data, isLite, isPostDetail, onPressMarkSeenPost }: PostBodyProps) {
  const { id, highlight, mentions, status } = data;
  const content = (isLite && highlight) || data.content;
  if (!content) return null;
  return (
    <View style={tw('px-large')}>
      {isPostDetail ? (
        <CopyableView content={() => escapeMarkDown(content)} style={{ marginBottom: -belowMarkdown }}>
          <Markdown value={content} mentions={mentions} onPressAudience={openUser} />
        </CopyableView>
      ) : (
        <CollapsibleText
          useMarkdown
          useMarkdownView={isLite}
          copyEnabled={!isLite}
          rememberAs={id}
          useShowMoreGradient
          content={content}
          limitLength={AppConfig.limitPostContentLength}
          shortLength={AppConfig.shortPostContentLength}
          mentions={mentions}
          onPressAudience={openUser}
          onToggleShowTextContent={onPressMarkSeenPost}
          isTracking={status === 'PUBLISHED'}
        />
      )}
    </View>
  );
}

function Film({ data: { id, media }, onPressMarkSeenPost }: PostBodyProps) {
  const video = media?.videos?.[0];
  if (!video) return null;
  // Without still pictures the service is not done with it.
  if (!video.thumbnails?.length) return <FileRow file={video} />;
  return <PostVideoPlayer data={video} postId={id} onWatchCheckPoint={onPressMarkSeenPost} />;
}

/** The text and media of a post. */
export function PostBody(props: PostBodyProps) {
  const { data, isPostDetail = false, shouldShowDraftQuiz, onPressMarkSeenPost } = props;
  const { id, media, tags, linkPreview, quiz, quizHighestScore, isHidden } = data;
  const { images, videos, files } = media ?? {};
  const hasMedia = images?.length || videos?.length || files?.length;
  return (
    <View style={tw('gap-base pt-small')}>
      <Words {...props} />
      {Boolean(tags?.length) && (
        <View style={tw('px-large -mt-small')}>
          <TagsView data={tags!} onPressTag={openTag} />
        </View>
      )}
      {images && (
        <PostPhotoPreview
          data={images}
          enableGalleryModal
          onPressMarkSeenPost={onPressMarkSeenPost}
          style={images.length === 1 && tw('px-large items-center')}
        />
      )}
      <Film {...props} />
      <FilesView
        files={files}
        showDownload
        collapsible={!isPostDetail}
        onPressDownload={onPressMarkSeenPost}
      />
      {!hasMedia && linkPreview && <LinkPreview data={linkPreview} className="mx-large" />}
      {(!isHidden || isPostDetail) && (
        <TakePartInAQuiz
          quiz={quiz}
          contentId={id}
          quizHighestScore={quizHighestScore}
          draftQuizShown={shouldShowDraftQuiz}
          unavailable={isHidden}
          className="mx-large"
        />
      )}
    </View>
  );
}
