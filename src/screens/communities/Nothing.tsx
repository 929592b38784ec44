import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { EmptyState } from '../../baseComponents/v4.5/List/EmptyState';
import { tw } from '../../baseComponents/v4.5/tw';

const pictures = {
  places: <Image source={imageRegistry.img_empty_group} style={{ width: 80, height: 80 }} />,
  search: <Image source={imageRegistry.img_empty_search_post} style={{ width: 80, height: 80 }} />,
};

interface NothingProps {
  picture?: ReactNode;
  /** Keys of the texts. */
  title?: string;
  description: string;
  button?: ReactNode;
}

/** In place of rows that there are none of. */
export const Nothing = ({ picture = pictures.places, title, description, button }: NothingProps) => (
  <EmptyState
    picture={picture}
    title={title}
    description={description}
    ButtonComponent={button && <View style={tw('mt-extraLarge')}>{button}</View>}
  />
);

export const nothingFound = <Nothing picture={pictures.search} description="common:text_search_no_results" />;
