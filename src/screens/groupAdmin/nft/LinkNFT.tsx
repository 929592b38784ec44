import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { groupsApi } from '../../../api/groupsApi';
import type { CommunityId } from '../../../api/groupTypes';
import { sameMember } from '../../../api/memberSession';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Name } from '../../../components/group/PlaceName';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { carryOut } from '../../../store/carryOut';
import { currentModal } from '../../../store/currentModal';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useModalStore } from '../../../store/modalStore';
import { showFailure } from '../../../store/showFailure';
import { checkWallet } from '../../../store/wallet/checkWallet';
import { ownsNFT } from '../../../store/wallet/ownsNFT';
import { own } from '../../../utils/own';

/** What the owner can do next. */
type Standing = 'checking' | 'activation' | 'recovery' | 'owned' | 'not owned';

/** Finds out whether the member's wallet holds the NFT of a name. It closes the sheet when that can't be known. */
function useStanding(name: string, isPaired: boolean) {
  const [standing, setStanding] = useState<Standing>('checking');
  const find = useEffectEvent(async (): Promise<Standing> => {
    const need = await checkWallet();
    if (need === 'unknown') throw new Error('The wallet service is silent.');
    if (need !== 'nothing') return need;
    return (await ownsNFT('ocnft', name)) ? 'owned' : 'not owned';
  });
  useEffect(() => {
    if (isPaired) return; // what is paired can always be taken back
    let isCurrent = true;
    const close = currentModal();
    const isSame = sameMember();
    find().then(
      (found) => isCurrent && setStanding(found),
      (failure) => {
        if (isCurrent && isSame() && close()) showFailure(failure);
      },
    );
    return () => void (isCurrent = false);
  }, [isPaired]);
  return standing;
}

function CommunityInfo({ communityId }: { communityId: CommunityId }) {
  const { name = '', icon, avatarImg } = useCommunitiesStore((state) => own(state.data, communityId)) ?? {};
  return (
    <View style={tw('flex-row items-center gap-small rounded-md bg-colorBackgroundSurface p-small')}>
      <AvatarV45.Large isCircle={false} source={avatarImg?.url ?? icon ?? undefined} />
      <View style={tw('flex-1')}>
        <Name name={name} isLinkedNft />
      </View>
    </View>
  );
}

interface NextProps {
  warning?: TextKey;
  button?: TextKey;
  loading?: boolean;
  isMain?: boolean;
  onPress?: () => void;
}

function Next({ warning, button, loading, isMain = true, onPress }: NextProps) {
  const Button = isMain ? ButtonV45.Primary : ButtonV45.Tertiary;
  return (
    <View style={tw('gap-large')}>
      {warning && <HelperText type="warning" variant="filler" useI18n text={warning} />}
      {button && (
        <Button size="large" useI18n testID="link_nft.next" loading={loading} onPress={onPress}>
          {button}
        </Button>
      )}
    </View>
  );
}

/** Lets the owner of a community pair it with the NFT of its name, or take that back. */
function LinkNFT({ communityId }: { communityId: CommunityId }) {
  const foot = useToastFoot();
  const { name = '', isLinkedNft = false } =
    useCommunitiesStore((state) => own(state.data, communityId)) ?? {};
  const standing = useStanding(name, isLinkedNft);
  const [loading, setLoading] = useState(false);
  const change = async (ask: typeof groupsApi.linkNFT) => {
    const close = currentModal();
    const { getCommunity } = useCommunitiesStore.getState().actions;
    const askOnce = async () => {
      try {
        return await ask(communityId);
      } catch (failure) {
        const answer = await getCommunity(communityId); // only the answer may have been lost
        if (!answer || Boolean(answer.data.isLinkedNft) === isLinkedNft) throw failure;
        return {};
      }
    };
    setLoading(true);
    await carryOut({ ask: askOnce });
    close();
    await getCommunity(communityId);
    setLoading(false);
  };
  const open = (route: 'activate-wallet' | 'login-with-recovery-key') => () => {
    useModalStore.getState().actions.hideModal();
    rootNavigation.navigate(route);
  };

  const next = (): ReactNode => {
    const texts = 'communities:link_nft';
    if (isLinkedNft) {
      const unpair = () => void change(groupsApi.unlinkNFT);
      return <Next isMain={false} button={`${texts}:btn_unlink`} loading={loading} onPress={unpair} />;
    }
    switch (standing) {
      case 'checking':
        return <LoadingIndicator />;
      case 'activation':
        return (
          <Next
            warning={`${texts}:warning_2`}
            button={`${texts}:btn_activate_wallet`}
            onPress={open('activate-wallet')}
          />
        );
      case 'recovery':
        return (
          <Next
            warning={`${texts}:warning_3`}
            button={`${texts}:btn_recover_wallet`}
            onPress={open('login-with-recovery-key')}
          />
        );
      case 'owned':
        return (
          <Next
            button={`${texts}:btn_link_now`}
            loading={loading}
            onPress={() => void change(groupsApi.linkNFT)}
          />
        );
      default:
        return <Next warning={`${texts}:warning_1`} />;
    }
  };
  return (
    <View testID="link_nft" style={tw('p-large gap-large')}>
      <View style={tw('gap-tiny')}>
        <TextComponentV45.H4SemiBold role="heading" useI18n>
          communities:link_nft:title
        </TextComponentV45.H4SemiBold>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
          communities:link_nft:description
        </TextComponentV45.BodyMRegular>
      </View>
      <CommunityInfo communityId={communityId} />
      <View ref={foot} style={[{ minHeight: 48 }, tw('justify-center')]}>
        {next()}
      </View>
    </View>
  );
}

export const showLinkNFT = (communityId: CommunityId) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    ContentComponent: <LinkNFT communityId={communityId} />,
  });
