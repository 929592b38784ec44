import { Fragment } from 'react';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { imageRegistry } from '../../images';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { InteractiveImage, type InteractiveImageProps } from './InteractiveImage';

export default { title: 'base/v4.5/InteractiveImage', component: InteractiveImage } satisfies StoryMeta;

const nothing = () => {};
const source = imageRegistry.logo_orve;
const images: Record<string, InteractiveImageProps> = {
  Default: { type: 'default', source, onEdit: nothing, onRemove: nothing },
  Error: {
    type: 'error',
    source,
    errorMessage: 'Something went wrong',
    style: { width: 180, height: 180 },
    onRemove: nothing,
    onRetry: nothing,
  },
  Uploading: {
    type: 'uploading',
    source,
    progress: 23,
    style: { width: 160, height: 160 },
    onRemove: nothing,
  },
  Empty: { type: 'empty', source, style: { width: 200, height: 100 }, onPressUploadImage: nothing },
};

const ComponentOverview = () =>
  Object.entries(images).map(([heading, props]) => (
    <Fragment key={heading}>
      <TextComponentV45.H5SemiBold role="heading" className="my-large">
        {heading}
      </TextComponentV45.H5SemiBold>
      <InteractiveImage {...props} />
    </Fragment>
  ));

export const All_Overview = getStoryComponent(ComponentOverview);
