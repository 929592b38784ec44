import { Fragment } from 'react';

import {
  AudienceItem,
  audienceItemStatus,
  audienceItemStyle,
} from '../../../components/Content/AudienceItem';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { ViewSpacing } from '../../ViewSpacing';
import { communityDetailData } from '../galleryFixtures/communityFixtures';
import { groupDetailData } from '../galleryFixtures/groupFixtures';
import { spacingV45 } from '../tokens';

export default { title: 'base/v4.5/AudienceItem', component: AudienceItem } satisfies StoryMeta;

const { FILLER, STROKE } = audienceItemStyle;
const { DEFAULT, SELECTED, ICON_RIGHT } = audienceItemStatus;
const { group } = groupDetailData;

const items = [
  { group },
  { group, style: FILLER, status: SELECTED },
  { group, style: FILLER, status: ICON_RIGHT },
  { group: communityDetailData, style: STROKE, status: DEFAULT },
  { group: communityDetailData, style: STROKE, status: SELECTED },
  { group: communityDetailData, style: STROKE, status: ICON_RIGHT },
];

const ComponentOverview = () =>
  items.map((item, place) => (
    <Fragment key={place}>
      <AudienceItem {...item} />
      <ViewSpacing height={spacingV45.large} />
    </Fragment>
  ));

export const All_Overview = getStoryComponent(ComponentOverview);
