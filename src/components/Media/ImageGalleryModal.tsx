import { lazy, Suspense } from 'react';

import { Portal } from '../../baseComponents/layer/Portal';
import { type GallerySource, toEntries } from './galleryEntries';

const Gallery = lazy(() => import('./Gallery').then((file) => ({ default: file.Gallery })));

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
      <Suspense>
        <Gallery {...rest} entries={toEntries(source)} initIndex={initIndex} />
      </Suspense>
    </Portal>
  );
