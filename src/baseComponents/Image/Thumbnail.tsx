import { imageRegistry } from '../images';
import { COVER_HEIGHT, COVER_SERIES_WIDTH } from './displaySize';
import { Image } from './Image';

const style = { width: COVER_SERIES_WIDTH, height: COVER_HEIGHT };

/** The cover of a series. */
export const Thumbnail = ({ coverUrl }: { coverUrl?: string }) => (
  <Image
    source={coverUrl}
    className="rounded-md"
    style={style}
    placeholder={imageRegistry.img_thumbnail_default}
  />
);
