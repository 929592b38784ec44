import { View } from 'react-native';

import type { CommunityRecord } from '../../api/groupTypes';
import type { MissionRecord } from '../../api/rewardApi';
import { columnWidth } from '../../baseComponents/dimension';
import { Icon } from '../../baseComponents/Icon/Icon';
import type { ImageSource } from '../../baseComponents/Image/formatSource';
import { Image } from '../../baseComponents/Image/Image';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { Block } from '../../components/frame/Block';
import { LoadFailed } from '../../components/List/LoadFailed';
import { formatDateTime } from '../../components/Time/formatTime';
import { MISSION_KEY } from '../../config/sharedConstants/mission';
import { useLanguage, useT } from '../../locales/i18n';
import { navigateToCommunityDetail, rootNavigation } from '../../navigation/navigation';
import { useModalStore } from '../../store/modalStore';
import { useRewardStore } from '../../store/rewardStore';
import { Medal } from './Medal';
import { useAchievementProgress } from './useAchievementProgress';

/** What the sheet offers, and whoever opened it carries out. */
export interface AchievementWays {
  onEditAvatar?: () => void;
  onEditCover?: () => void;
  /** Copies the member's own link, or that of the community whose code it gets. */
  onOpenInviteFriend?: (code: string) => void;
}

interface AchievementDetailProps extends AchievementWays {
  data: MissionRecord;
  imgHeader?: ImageSource;
}

const hide = () => useModalStore.getState().actions.hideModal();
const { PERSONAL_REF, COMMUNITY_FOUNDING_LEADER, COMMUNITY_TRAILBLAZER } = MISSION_KEY;

const Go = ({ onPress, name }: { onPress: () => void; name?: string }) => {
  const t = useT();
  return (
    <ButtonComponentV45
      variant="secondary"
      type="ghost"
      isEffect
      onPress={onPress}
      aria-label={`${t('user:reward.text_go')}: ${name ?? ''}`}
    >
      {t('user:reward.text_go')}
    </ButtonComponentV45>
  );
};

const Achieved = ({ claimedAt }: { claimedAt: string }) => {
  const t = useT();
  const language = useLanguage();
  return (
    <View style={tw('flex-row items-center gap-tiny')}>
      <Icon icon="CircleCheckSolid" size={12} tintColor={colorTokens.colorTextBodySuccess} />
      <TextComponentV45.BodyMMedium color={colorTokens.colorTextBodySuccess}>
        {t('user:reward.text_achieved')}
      </TextComponentV45.BodyMMedium>
      <TextComponentV45.BodyMRegular>
        {`${t('user:reward.text_on')} ${formatDateTime(claimedAt, language, true)}`}
      </TextComponentV45.BodyMRegular>
    </View>
  );
};

interface StepProps {
  data: Pick<MissionRecord, 'key' | 'name' | 'isCompleted'>;
  onPress: (key: string) => void;
}

function Step({ data: { key, name = '', isCompleted }, onPress }: StepProps) {
  const color = isCompleted ? colorTokens.colorTextDisable : colorTokens.colorTextBodyPrimary;
  return (
    <View style={[tw('flex-row items-center gap-small'), { minHeight: 44 }]}>
      <View style={[tw('rounded-pill'), { width: 7, height: 7, backgroundColor: color }]} />
      <TextComponentV45.BodyMMedium
        color={color}
        className="flex-1"
        style={isCompleted ? { textDecorationLine: 'line-through' } : undefined}
      >
        {name}
      </TextComponentV45.BodyMMedium>
      {isCompleted ? (
        <Icon icon="CircleCheckSolid" size={20} tintColor={colorTokens.colorTextBodySuccess} />
      ) : (
        <Go name={name} onPress={() => onPress(key)} />
      )}
    </View>
  );
}

interface CommunityRowProps {
  data: CommunityRecord;
  needsLink: boolean;
  onPress: (community: CommunityRecord) => void;
}

const CommunityRow = ({ data, needsLink, onPress }: CommunityRowProps) => (
  <View style={[tw('flex-row items-center gap-small'), { minHeight: 44 }]}>
    <AvatarV45.Small source={data.icon} privacy={data.privacy} />
    <View style={tw('flex-1')}>
      <TextComponentV45.BodyMMedium numberOfLines={1}>{data.name}</TextComponentV45.BodyMMedium>
      {needsLink && <Warning>user:reward:text_no_reflink_enabled</Warning>}
    </View>
    <Go name={data.name} onPress={() => onPress(data)} />
  </View>
);

const Warning = ({ children }: { children: string }) => (
  <View style={tw('flex-row items-center gap-tiny')}>
    <Icon icon="TriangleExclamation" size={16} tintColor={colorTokens.colorTextBodyWarning} />
    <TextComponentV45.BodySRegular useI18n className="flex-1">
      {children}
    </TextComponentV45.BodySRegular>
  </View>
);

const NoCommunity = () => (
  <View style={tw('gap-small')}>
    <TextComponentV45.BodyMRegular useI18n>user:reward:text_no_com_owned</TextComponentV45.BodyMRegular>
    <View style={tw('rounded-md bg-orange-1 p-small')}>
      <Warning>user:reward:text_no_com_owned_note</Warning>
    </View>
  </View>
);

/** Nobody may read that there is no community before the service has said so. */
function NoAnswer() {
  const isLoading = useRewardStore((state) => state.isLoadingCom);
  const { getOwnerCom } = useRewardStore((state) => state.actions);
  if (!isLoading) return <LoadFailed isFooter onRetry={() => void getOwnerCom()} />;
  return (
    <View aria-busy style={[tw('flex-row items-center gap-small'), { minHeight: 44 }]}>
      <Block width={32} height={32} borderRadius={16} />
      <Block width="50%" />
    </View>
  );
}

const Locked = ({ name = '' }: { name?: string }) => (
  <View style={tw('flex-row items-center rounded-md bg-neutral-1 p-base gap-small')}>
    <Icon icon="iconLockAchivement" size={32} />
    <TextComponentV45.BodyMRegular className="flex-1">
      {useT()('user:reward.text_warning_to_unlock_achievement').replace('(achievement)', () => name)}
    </TextComponentV45.BodyMRegular>
  </View>
);

/** What is left to do for an achievement, or when it was reached. */
function Body({ data, onEditAvatar, onEditCover, onOpenInviteFriend }: AchievementDetailProps) {
  const { key, claimedAt, isCompleted, isClaimed, locked, dependsOn = [], subMissions = [] } = data;
  const comItems = useRewardStore((state) => state.comItems);
  const furthest = useRewardStore((state) => state.comNeedToSetting);
  const areComsKnown = useRewardStore((state) => state.areComsKnown);
  const isAboutLinks = key === COMMUNITY_TRAILBLAZER;

  const onPressSubMission = (step: string) => {
    const ways: Record<string, (() => void) | undefined> = {
      [MISSION_KEY.UPLOAD_AVATAR]: () => onEditAvatar?.(),
      [MISSION_KEY.UPLOAD_COVER]: () => onEditCover?.(),
      ...Object.fromEntries(Object.values(PERSONAL_REF).map((one) => [one, () => onOpenInviteFriend?.('')])),
    };
    if (!ways[step]) return;
    ways[step]();
    hide();
  };
  const onPressComItem = ({ id, communityId = id, referralCode }: CommunityRecord) => {
    if (!isAboutLinks) navigateToCommunityDetail({ communityId });
    else if (referralCode) onOpenInviteFriend?.(referralCode);
    else rootNavigation.navigate('community-detail', { communityId, isShowReferralLink: true });
    hide();
  };

  if (isCompleted && isClaimed && claimedAt) return <Achieved claimedAt={claimedAt} />;
  if (isAboutLinks || key === COMMUNITY_FOUNDING_LEADER) {
    const communities = isAboutLinks ? comItems : furthest ? [furthest] : [];
    if (!areComsKnown) return <NoAnswer />;
    if (!communities.length) return <NoCommunity />;
    return communities.map((community) => (
      <CommunityRow
        key={community.id}
        data={community}
        needsLink={isAboutLinks && !community.referralCode}
        onPress={onPressComItem}
      />
    ));
  }
  if (locked && dependsOn.length) return <Locked name={dependsOn[0]!.name} />;
  const steps = subMissions.length ? subMissions : [{ ...data, name: data.description }];
  return steps.map((step) => <Step key={step.id} data={step} onPress={onPressSubMission} />);
}

/** An achievement on a sheet. */
export function AchievementDetail(props: AchievementDetailProps) {
  const { data, imgHeader } = props;
  const { progress, progressGoal } = useAchievementProgress(data);
  return (
    <View style={tw('gap-large pb-large')}>
      {imgHeader && (
        <Image source={imgHeader} contentFit="contain" style={{ width: '100%', height: columnWidth / 2 }} />
      )}
      <View style={tw('flex-row items-center px-large gap-base')}>
        <View style={tw('flex-1')}>
          <TextComponentV45.H3SemiBold role="heading">{data.name ?? ''}</TextComponentV45.H3SemiBold>
          <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
            {`${data.description ?? ''} (${progress}/${progressGoal})`}
          </TextComponentV45.BodyMRegular>
        </View>
        <Medal point={data.point} />
      </View>
      <View style={tw('px-large gap-small')}>
        <Body {...props} />
      </View>
    </View>
  );
}
