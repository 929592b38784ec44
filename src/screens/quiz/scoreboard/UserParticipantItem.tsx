import { View } from 'react-native';

import { TextBadge } from '../../../baseComponents/v4.5/Badge/TextBadge/TextBadge';
import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ContentAvatar } from '../../../components/Content/ContentAvatar';
import { Username } from '../../../components/Content/Username';
import { TimeView } from '../../../components/Time/TimeView';
import { rootNavigation } from '../../../navigation/navigation';
import { isShowGradientUserAvatarNFT, isUserLinkedNFT } from '../../../store/session/profileHelpers';
import { useScoreboardStore } from './scoreboardStore';

/** One member who has taken the quiz. */
export function UserParticipantItem({ id }: { id: string }) {
  const entry = useScoreboardStore((state) => state.userParticipants.data[id]);
  if (!entry) return <View />;
  const { actor, status, score, createdAt } = entry;
  const hasPassed = status === 'PASS';
  const open =
    actor?.id && !actor.isDeactivated
      ? () => rootNavigation.navigate('user-profile', { userId: actor.id! })
      : undefined;
  return (
    <View testID="scoreboard.item" style={tw('bg-colorBackgroundPrimary')}>
      <View style={tw('flex-row items-center gap-small px-large py-base')}>
        <ContentAvatar
          variant="large"
          showBorder
          source={actor?.avatar}
          isNFT={isUserLinkedNFT(actor?.userNft)}
          showGradient={isShowGradientUserAvatarNFT(actor?.userNft)}
          aria-label={actor?.fullname}
          onPress={open}
        />
        <View style={tw('flex-1 gap-xTiny')}>
          <Username actor={actor} variant="bodyMMedium" isShowBadges onPress={open} />
          <TimeView
            time={createdAt}
            type="short"
            textProps={{ variant: 'bodySRegular', color: colorTokens.colorTextSubtitle }}
          />
        </View>
        <TextBadge
          type={hasPassed ? 'success' : 'danger'}
          icon={hasPassed ? 'iconCheckOutlined' : 'iconCloseV45'}
          text={`${score ?? 0}%`}
        />
      </View>
      <DividerV45 className="ml-large" />
    </View>
  );
}
