import { Sections, slateGrey } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { DocumentItem } from './DocumentItem';

export default { title: 'base/v4.5/DocumentItem', component: DocumentItem } satisfies StoryMeta;

const ComponentOverview = () => (
  <Sections
    style={slateGrey}
    of={{
      'Parent Item': <DocumentItem type="parentItem" label="Text" />,
      'Children Item': <DocumentItem type="childrenItem" label="Text" />,
      'Parent sub text': <DocumentItem type="parentSubText" label="Text" subText="Sub text" />,
      'Children sub text': <DocumentItem type="childrenSubText" label="Text" subText="Sub text" />,
    }}
  />
);

export const All_Overview = getStoryComponent(ComponentOverview);
