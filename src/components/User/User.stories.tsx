import { useState } from 'react';
import { View } from 'react-native';

import { imageRegistry } from '../../baseComponents/images';
import { Tag } from '../../baseComponents/Tag/Tag';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { TimeView } from '../Time/TimeView';
import { AvatarNFT } from './AvatarNFT';
import { AvatarNFTSkeleton } from './AvatarNFTSkeleton';
import { DeactivatedView } from './DeactivatedView';
import { PrimaryItem, type PrimaryItemProps } from './PrimaryItem';
import { TextName } from './TextName';
import { Tooltip } from './Tooltip';
import { UserBadge } from './UserBadge';
import { VerifiedView } from './VerifiedView';

export default { title: 'more/User' } satisfies StoryMeta;

const press = () => {};
const name = 'Nguyễn Hoàng Phương Khánh Linh';
const long = `${name} và những người bạn ở Thành phố Hồ Chí Minh`;
const avatar = imageRegistry.img_user_avatar_default;
const row = tw('flex-row flex-wrap items-center gap-base');
const iconUrl = 'data:image/png,none';
const badge = { id: '1', name: 'Người sáng lập', iconUrl, community: { name: 'Hội những người yêu bếp' } };
const badges = [badge, { ...badge, id: '2', community: null }, { ...badge, id: '3' }] as never[];

function Item(props: PrimaryItemProps) {
  const [isOn, setOn] = useState(true);
  return (
    <PrimaryItem
      showAvatar
      title={name}
      subTitle="@khanhlinh"
      isChecked={isOn}
      toggleChecked={isOn}
      {...props}
      onPress={props.onPress && (() => setOn((last) => !last))}
      onPressCheckbox={props.onPressCheckbox && setOn}
      onPressToggle={props.onPressToggle && setOn}
    />
  );
}

export const Rows = getStoryComponent(() => (
  <View style={tw('-mx-base')}>
    <Item onPress={press} isVerified showingBadges={badges} />
    <Item
      title={long}
      subTitle={long}
      isVerified
      showingBadges={badges}
      onPressMenu={press}
      onPress={press}
    />
    <Item avatar={avatar} isDeactivated showingBadges={badges} isVerified />
    <Item showAvatarNFT showGradientAvatarNFT avatar={avatar} showTitleNFT showSubTitleNFT onPress={press} />
    <Item onPressCheckbox={press} onPress={press} />
    <Item onPressToggle={press} onPressEdit={press} />
    <Item showAvatar={false} leftIcon="iconSearchV45" leftIconProps={{ size: 20 }} subTitle="" />
    <Item avatarProps={{ variant: 'medium' }} ContentComponent={<TimeView time="2026-01-05T03:00:00Z" />} />
  </View>
));

export const Marks = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <View style={row}>
      <TextComponentV45>Pressed, these say more:</TextComponentV45>
      <VerifiedView isVerified disabled={false} size={20} />
      <Tooltip placement="right" content={<White>Người quản trị cộng đồng</White>}>
        <TextComponentV45 className="underline">Tooltip</TextComponentV45>
      </Tooltip>
      <DeactivatedView />
    </View>
    <UserBadge showingBadges={[badge, null, {}]} onPress={press} />
    <UserBadge showingBadges={badges} isInMenuTab customSizeBadgeItem={32} showBorderBadgeItem />
    <TextName label={long} />
    <TextName label={long} isNFT />
    <TextName label={long} isNFT variant="h3SemiBold" numberOfLines={2} />
  </View>
));

const White = (props: { children: string }) => (
  <TextComponentV45 color={colorTokens.colorTextBodyReversed} {...props} />
);

export const Tags = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    {(['small', 'medium', 'large'] as const).map((size) => (
      <View key={size} style={row}>
        {(['primary', 'secondary', 'neutral', 'tags'] as const).map((type) => (
          <Tag key={type} size={size} type={type} label={type} onActionPress={press} />
        ))}
        <Tag size={size} avatar={avatar} label="Ann" icon="iconClose" onPressIcon={press} />
        <Tag size={size} avatar={avatar} label="Ann" showAvatarNFT showLabelNFT />
        <Tag size={size} label="Disabled" icon="iconClose" onPressIcon={press} disabled />
      </View>
    ))}
    <Tag
      label={long}
      textProps={{ numberOfLines: 1 }}
      icon="iconClose"
      onPressIcon={press}
      onActionPress={press}
    />
  </View>
));

export const Times = getStoryComponent(function Times() {
  const [now] = useState(Date.now);
  return (
    <View style={tw('gap-base')}>
      {[0, 59, 23 * 60, 24 * 60 + 1, 9 * 24 * 60, 400 * 24 * 60, -2 * 24 * 60].map((minutes) => (
        <View key={minutes} style={row}>
          {(['short', 'long', 'dateTime', 'fullDateTime'] as const).map((type) => (
            <TimeView key={type} type={type} time={new Date(now - minutes * 60_000).toISOString()} />
          ))}
        </View>
      ))}
    </View>
  );
});
export const FramedAvatars = getStoryComponent(() => (
  <View style={row}>
    <AvatarNFT size={80} imgSource={avatar} />
    <AvatarNFT size={80} imgSource={avatar} level={2} />
    <AvatarNFTSkeleton size={80} />
  </View>
));
