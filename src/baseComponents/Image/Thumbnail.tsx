import { imageRegistry } from '../images';
import { coverStyle } from './displaySize';
import { Image } from './Image';

/** The cover of a series. */
export const Thumbnail = ({ coverUrl }: { coverUrl?: string }) => (
  <Image
    source={coverUrl}
    className="rounded-md"
    style={coverStyle}
    placeholder={imageRegistry.img_thumbnail_default}
  />
);
