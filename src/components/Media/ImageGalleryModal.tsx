import { Portal } from '../../baseComponents/layer/Portal';
import { lazyPart } from '../../baseComponents/lazyPart';
import { type GallerySource, toEntries } from './galleryEntries';

const Gallery = lazyPart(async () => (await import('./Gallery')).Gallery);

interface ImageGalleryModalProps {
  visible: boolean;
  source: GallerySource | GallerySource[];
  initIndex?: number;
  /** Loads the pictures as large as the picture service makes them. */
  isMaxSize?: boolean;
  onPressClose: () => void;
}

/** Shows pictures over the whole screen while it is visible. It stands beside what opens it. */
export const ImageGalleryModal = ({ visible, source, initIndex = 0, ...rest }: ImageGalleryModalProps) =>
  visible && (
    <Portal>
      <Gallery {...rest} entries={toEntries(source)} initIndex={initIndex} />
    </Portal>
  );
