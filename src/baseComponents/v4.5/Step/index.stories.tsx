import { Fragment } from 'react';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { ViewSpacing } from '../../ViewSpacing';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { spacingV45 } from '../tokens';
import { Step } from './Step';

export default { title: 'base/v4.5/Step', component: Step } satisfies StoryMeta;

const space = <ViewSpacing height={spacingV45.large} />;

const ComponentOverview = () =>
  [3, 4, 5].map((numberStep) => (
    <Fragment key={numberStep}>
      <TextComponentV45.H5SemiBold role="heading">{`${numberStep} Steps`}</TextComponentV45.H5SemiBold>
      {space}
      {Array.from({ length: numberStep }, (_, place) => (
        <Fragment key={place}>
          <Step numberStep={numberStep} activeStep={place + 1} />
          {space}
        </Fragment>
      ))}
    </Fragment>
  ));

export const All_Overview = getStoryComponent(ComponentOverview);
