import { EmbedVideo } from './EmbedVideo';
import { FileVideo, type FileVideoProps } from './FileVideo';
import { getVideoExtention } from './videoHelpers';

/** The formats that the phones' players can open. */
const ownFormats = ['mp4', 'mov', 'webm', 'wmv', 'avi', 'm3u8'];

export const VideoPlayer = ({ shouldPlay, ...props }: FileVideoProps & { shouldPlay?: boolean }) =>
  ownFormats.includes(getVideoExtention(props.src).toLowerCase()) ? (
    <FileVideo {...props} />
  ) : (
    <EmbedVideo src={props.src} shouldPlay={shouldPlay} />
  );
