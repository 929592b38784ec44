import { Fragment } from 'react';
import { View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { SvgIcon } from '../../Icon/SvgIcon';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';
import { HeaderActionType } from './headerActions';
import { HeaderV45, type HeaderV45Props } from './HeaderV45';

export default { title: 'base/v4.5/Header', component: HeaderV45 } satisfies StoryMeta;

const { COMPONENT, SEARCH, CHAT, BACK, MENU, BUTTON } = HeaderActionType;
const onPress = () => {};
const headerTitle = { title: { text: 'Header Title' } };
const titled: HeaderV45Props = {
  headerTitle,
  leftAction: [{ type: BACK }],
  rightAction: [
    { type: MENU, onPress },
    { type: CHAT, onPress },
  ],
};

const headers: Record<string, HeaderV45Props> = {
  'Custom Component -- Search + Chat': {
    leftAction: [{ type: COMPONENT, component: <SvgIcon source="iconQAVLogo" width={128} height={24} /> }],
    rightAction: [{ type: SEARCH }, { type: CHAT, onPress }],
  },
  'Back + Title -- Menu + Chat': titled,
  'Search Bar': { ...titled, searchBarShown: true, searchBarProps: { autoFocus: false } },
  'No Back Button + Search + Button': {
    headerTitle,
    rightAction: [
      { type: SEARCH, onPress },
      { type: BUTTON, title: 'Save', onPress },
    ],
  },
};

const ComponentOverview = () => (
  <View style={tw('bg-white')}>
    {Object.entries(headers).map(([heading, props]) => (
      <Fragment key={heading}>
        <TextComponentV45.H5SemiBold role="heading" className="my-large">
          {heading}
        </TextComponentV45.H5SemiBold>
        <HeaderV45 {...props} />
      </Fragment>
    ))}
  </View>
);

export const All_Overview = getStoryComponent(ComponentOverview);
