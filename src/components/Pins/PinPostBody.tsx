import { StyleSheet, useWindowDimensions, View } from 'react-native';

import type { ContentRecord, MediaImage } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Image } from '../../baseComponents/Image/Image';
import { through } from '../../baseComponents/through';
import { tw } from '../../baseComponents/v4.5/tw';
import { Markdown } from '../Markdown/Markdown';
import { FilesView } from '../Media/FilesView';
import { getVideoPosterInfo } from '../Video/videoHelpers';

/** Points. Phones make it higher for who reads larger letters. */
const lineHeight = 21;
/** How many lines there is room for, alone and above a picture. */
const [most, fewer] = [9, 3];
/** Width to height up to which a picture would leave bars at its sides. */
const portrait = 0.9;

type PictureProps = Pick<MediaImage, 'width' | 'height'> & { url?: string };

/** Fills its place; behind a high one lies a blurred copy. */
function Picture({ url, width = 1, height = 1 }: PictureProps) {
  const isPortrait = width / height <= portrait;
  return (
    <>
      {isPortrait && <Image source={url} blurRadius={22} style={StyleSheet.absoluteFill} />}
      <Image source={url} contentFit={isPortrait ? 'contain' : 'cover'} style={StyleSheet.absoluteFill} />
    </>
  );
}

const Frame = ({ isVideo, ...picture }: PictureProps & { isVideo?: boolean }) => (
  <View
    style={[
      styles.still,
      tw('flex-1 rounded-lg overflow-hidden items-center justify-center bg-colorBackgroundPlaceholder'),
    ]}
  >
    <Picture {...picture} />
    {isVideo && <Icon icon="CirclePlay" size={52} tintColor="white" iconStyle={{ opacity: 0.7 }} />}
  </View>
);

/** The beginning of a post: its text, and the first of what comes with it. */
export function PinPostBody({ data: { content, mentions, media } }: { data: ContentRecord }) {
  const [image] = media?.images ?? [];
  const video = media?.videos?.find(({ url, thumbnails }) => url && thumbnails?.length);
  const hasMore = Boolean(image ?? video ?? media?.files?.length);
  const { fontScale } = useWindowDimensions();
  const lines = Math.max(1, Math.floor((hasMore ? fewer : most) / fontScale));
  return (
    <View style={[through, tw('flex-1 gap-base overflow-hidden')]}>
      {content && (
        // Links and names in it are for those who open the post.
        <View style={[styles.still, { maxHeight: lines * lineHeight * fontScale }]}>
          <Markdown
            value={content}
            limitMarkdownTypes
            mentions={mentions}
            paragraphStyles={{ marginTop: 0, marginBottom: 0 }}
          />
        </View>
      )}
      {image ? (
        <Frame {...image} />
      ) : video ? (
        <Frame {...getVideoPosterInfo(video)} isVideo />
      ) : (
        <View style={tw('-mx-large')}>
          <FilesView files={media?.files} showDownload />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  still: { overflow: 'hidden', pointerEvents: 'none' },
});
