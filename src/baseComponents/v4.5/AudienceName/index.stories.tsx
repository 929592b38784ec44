import { View } from 'react-native';

import { Sections } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { tw } from '../tw';
import { AudienceName, audienceNameType } from './AudienceName';

export default { title: 'base/v4.5/AudienceName', component: AudienceName } satisfies StoryMeta;

const label = 'Talvimo Offical';
const others = '+2 others';

const ComponentOverview = () => (
  <Sections
    style={tw('items-start')}
    of={{
      default: <AudienceName type={audienceNameType.DEFAULT} label={label} />,
      disabled: <AudienceName label={label} state="disabled" />,
      error: <AudienceName label={label} state="error" />,
      others: <AudienceName label={others} />,
      Combined: (
        <View style={tw('flex-row w-full')}>
          <AudienceName
            label="This is a group with a very long name that can overflow the UI."
            className="mr-tiny shrink"
          />
          <AudienceName label={others} />
        </View>
      ),
    }}
  />
);

export const All_Overview = getStoryComponent(ComponentOverview);
