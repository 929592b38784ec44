import { View } from 'react-native';

import { alertOf } from '../../../storybook/alertOf';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { samplePhoto } from '../../../storybook/samplePhoto';
import { boolean, select, type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { colorTokens, spacingV45 } from '../tokens';
import { tw } from '../tw';
import { AvatarV45, type AvatarV45Props } from './AvatarV45';

export default {
  title: 'base/v4.5/Avatar',
  component: AvatarV45,
  argTypes: {
    variant: select('xSmall', 'small', 'medium', 'large', 'xLarge', 'xxLarge'),
    isCircle: boolean,
    showBorder: boolean,
  },
} satisfies StoryMeta;

export const AvatarImage = withArgs(getStoryComponent(AvatarV45), {
  variant: 'large',
  source: samplePhoto,
  showBorder: false,
  isCircle: true,
  onPress: alertOf('onPress'),
});
export const AvatarText = withArgs(getStoryComponent(AvatarV45), {
  variant: 'large',
  text: 'QAV',
  showBorder: false,
  onPress: alertOf('onPress'),
});

const more: AvatarV45Props = {
  text: '+9',
  textColor: colorTokens.colorTextSubtitle,
  textVariant: 'bodyMMedium',
};
const surface = { backgroundColor: colorTokens.colorBackgroundSurface };
const framed = { ...surface, borderWidth: 2, borderColor: colorTokens.colorBorderBg };

interface GroupRow {
  avatar: AvatarV45Props;
  /** How far each stands from the one before it: below 0 they overlap. */
  distance: number;
  moreStyle: object;
}

const rows: GroupRow[] = [
  { avatar: { text: 'B' }, distance: 2, moreStyle: surface },
  { avatar: { isCircle: false }, distance: 2, moreStyle: surface },
  { avatar: { text: 'B', showBorder: true }, distance: -4, moreStyle: framed },
  { avatar: { isCircle: false }, distance: -4, moreStyle: framed },
];

const Groups = ({ hasMore = false }: { hasMore?: boolean }) => (
  <View style={[tw('p-large'), { gap: spacingV45.small }]}>
    {rows.map(({ avatar, distance, moreStyle }, place) => (
      <View key={place} style={tw('flex-row')}>
        <AvatarV45.Medium {...avatar} />
        <AvatarV45.Medium {...avatar} style={{ marginLeft: distance }} />
        <AvatarV45.Medium {...avatar} style={{ marginLeft: distance }} />
        {hasMore && (
          <AvatarV45.Medium
            {...avatar}
            {...more}
            showBorder={moreStyle === framed}
            style={{ ...moreStyle, marginLeft: distance }}
          />
        )}
      </View>
    ))}
  </View>
);

export const AvatarGroupMulti = () => <Groups hasMore />;
export const AvatarGroupMax = () => <Groups />;
