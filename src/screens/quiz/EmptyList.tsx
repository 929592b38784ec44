import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { EmptyState } from '../../baseComponents/v4.5/List/EmptyState';
import type { TextKey } from '../../locales/i18n';

export const EmptyList = ({ title, description }: { title: TextKey; description: TextKey }) => (
  <EmptyState
    picture={
      <Image source={imageRegistry.img_box_empty} contentFit="contain" style={{ width: 121, height: 87 }} />
    }
    title={title}
    description={description}
    style={{ backgroundColor: 'transparent', paddingTop: 96 }}
  />
);
