import { useState } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ContentAvatar } from '../../../components/Content/ContentAvatar';
import { TextName } from '../../../components/User/TextName';
import { FeatureFlag } from '../../../config/featureFlags';
import { PermissionKey } from '../../../config/permissionKeys';
import { useT } from '../../../locales/i18n';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useGroupsStore } from '../../../store/groups/groupsStore';
import { useMyPermissionsStore } from '../../../store/myPermissionsStore';
import { useCommonController } from '../../../store/session/commonController';

/** Where the member was when the wish to write came. */
export interface CreateFrom {
  communityId?: string;
  /** For a community, its root group. */
  createFromGroupId?: string;
}

interface Identity {
  name?: string;
  avatar?: string | null;
  isGroup: boolean;
  /** The name is proved by an NFT. */
  isNamed: boolean;
  isNFT?: boolean;
  showGradient?: boolean;
}

const leading = [
  PermissionKey.ROLE_COMMUNITY_OWNER,
  PermissionKey.ROLE_COMMUNITY_ADMIN,
  PermissionKey.ROLE_GROUP_ADMIN,
];

function useIdentities({ communityId = '', createFromGroupId = '' }: CreateFrom): [Identity, Identity] {
  const { fullname, avatar } = useCommonController((state) => state.myProfile);
  const nft = useCommonController((state) => state.ownershipNFTType);
  const community = useCommunitiesStore((state) => state.data[communityId]);
  const group = useGroupsStore((state) => state.groups[createFromGroupId]?.group);
  const { name, icon } = (communityId ? community : group) ?? {};
  return [
    {
      name: fullname,
      avatar,
      isGroup: false,
      isNamed: nft === 'opnft',
      isNFT: Boolean(nft),
      showGradient: nft === 'opounft',
    },
    { name, avatar: icon, isGroup: true, isNamed: Boolean(communityId && community?.isLinkedNft) },
  ];
}

const Face = ({ of, size, hasBorder }: { of: Identity; size?: number; hasBorder?: boolean }) => (
  <ContentAvatar
    source={of.avatar}
    variant="large"
    customSize={size}
    isCircle={!of.isGroup}
    isNFT={of.isNFT}
    showGradient={of.showGradient}
    showBorder={hasBorder}
  />
);

/** Offers to write as the other one, whose picture it carries. */
export function SwitchAccount({ onPress, source }: { onPress: () => void; source: Identity }) {
  const t = useT();
  return (
    <View>
      <IconButtonComponent.Tertiary
        icon="iconSwitchAccount"
        iconSize={36}
        testID="create_content.switch"
        aria-label={`${t('common:btn_switch')}: ${source.name ?? ''}`}
        onPress={onPress}
        className="rounded-pill items-center justify-center"
        style={{ width: 40, height: 40 }}
      />
      <View style={[tw('absolute inset-0 items-center justify-center'), { pointerEvents: 'none' }]}>
        <ContentAvatar source={source.avatar} customSize={16} showBorder />
      </View>
    </View>
  );
}

/** Lets those who lead a group write in its name. The choice ends with the sheet. */
export function useSwitchActorCreateContent(from: CreateFrom) {
  const t = useT();
  const [isPersonal, setPersonal] = useState(true);
  const [showConfirmSwitchActor, setConfirming] = useState(false);
  const isOn = useFeatureIsOn(FeatureFlag.CREATE_CONTENT_BY_GROUP);
  const { createFromGroupId = '' } = from;
  const isLeading = useMyPermissionsStore((state) =>
    state.actions.shouldHavePermission(createFromGroupId, leading),
  );
  const [person, group] = useIdentities(from);
  const [current, other] = isPersonal ? [person, group] : [group, person];

  const renderCreateAsView = (canSwitch: boolean) => (
    <View style={tw('gap-small')}>
      <TextComponentV45 variant="bodyMMedium">
        {t(isPersonal ? 'common:create_as_personal_identity' : 'common:create_as_group_identity')}
      </TextComponentV45>
      <View style={tw('flex-row items-center gap-base')}>
        <Face of={current} hasBorder />
        <View style={tw('flex-1 flex-row items-center gap-tiny')}>
          {current.isGroup && current.isNamed && <Icon icon="iconNFTCommunityBadge" size={16} />}
          <TextName label={current.name} variant="bodyMSemiBold" isNFT={current.isNamed} />
        </View>
        {canSwitch && <SwitchAccount source={other} onPress={() => setConfirming(true)} />}
      </View>
    </View>
  );
  const renderConfirmSwitchActor = () => (
    <View style={tw('items-center gap-extraLarge p-large')}>
      <TextComponentV45 variant="h4SemiBold" className="text-center">
        {`${t('common:switch_to_create_content')}\n${t(
          isPersonal ? 'common:as_group_identity' : 'common:as_personal_identity',
        )}`}
      </TextComponentV45>
      <View style={tw('flex-row items-center gap-large')}>
        <Face of={current} size={54} />
        <Icon icon="iconArrowRight" size={24} />
        <Face of={other} size={72} />
      </View>
      <ButtonComponentV45
        size="large"
        useI18n
        onPress={() => {
          setPersonal(!isPersonal);
          setConfirming(false);
        }}
        className="self-stretch"
      >
        common:btn_switch
      </ButtonComponentV45>
    </View>
  );
  return {
    canSwitchActor: isOn && createFromGroupId !== '' && isLeading,
    isCreateContentAsPersonal: isPersonal,
    showConfirmSwitchActor,
    renderCreateAsView,
    renderConfirmSwitchActor,
  };
}
