import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextNameNFT } from '../../../baseComponents/v4.5/GradientText/TextNameNFT';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { AvatarNFT } from '../../../components/User/AvatarNFT';
import { NFT_OWNERSHIP_OPTIONS, type OwnershipNFTType } from '../../../config/nftOwnership';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useModalStore } from '../../../store/modalStore';
import { useCommonController } from '../../../store/session/commonController';
import { useUserOwnershipNFTsStore } from '../../../store/session/userOwnershipNFTsStore';
import { checkWallet, type WalletNeed } from '../../../store/wallet/checkWallet';
import { GetOwnershipNFTs } from './GetOwnershipNFTs';

const modal = () => useModalStore.getState().actions;

function showHowToGetOne() {
  modal().showModal({
    isOpen: true,
    useAppBottomSheet: true,
    closeOutSide: false,
    ContentComponent: <GetOwnershipNFTs />,
  });
}
function openActivation() {
  modal().hideModal();
  rootNavigation.navigate('activate-wallet');
}
function openRecovery() {
  rootNavigation.navigate('login-with-recovery-key', { isReplaceLinkNFTsUser: true });
  modal().hideModal();
}

/** What keeps the member's wallet from being asked. A wallet that can't be read keeps nobody. */
function useWalletNeed() {
  const [need, setNeed] = useState<WalletNeed>();
  useEffect(() => {
    let isCurrent = true;
    void checkWallet().then((known) => isCurrent && setNeed(known));
    return () => void (isCurrent = false);
  }, []);
  return need;
}

function Preview({ id }: { id: OwnershipNFTType }) {
  const { avatar, fullname, username } = useCommonController((state) => state.myProfile);
  return (
    <View style={tw('items-center gap-tiny rounded-md border border-colorBorder p-large')}>
      <AvatarNFT size={48} imgSource={avatar} level={id === 'opounft' ? 2 : 1} />
      {id === 'ounft' ? (
        <TextComponentV45.H5SemiBold className="text-center">{fullname}</TextComponentV45.H5SemiBold>
      ) : (
        <TextNameNFT variant="h5SemiBold" label={fullname} />
      )}
      <View style={tw('flex-row items-center gap-tiny')}>
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
          {`@${username}`}
        </TextComponentV45.BodyMRegular>
        {id !== 'opnft' && <Icon icon="iconNFTUsername" size={16} />}
      </View>
    </View>
  );
}

interface NextProps {
  warning?: TextKey;
  button: TextKey;
  onPress: () => void;
  isMain?: boolean;
}

function Next({ warning, button, onPress, isMain = false }: NextProps) {
  const loading = useUserOwnershipNFTsStore((state) => state.isLoading);
  const Button = isMain ? ButtonV45.Primary : ButtonV45.Tertiary;
  return (
    <View style={tw('gap-base')}>
      {warning && (
        <TextComponentV45.BodyMRegular useI18n className="text-center">
          {warning}
        </TextComponentV45.BodyMRegular>
      )}
      <Button size="large" useI18n testID="link_nft.next" loading={loading} onPress={onPress}>
        {button}
      </Button>
    </View>
  );
}

/** Shows how the profile will look with the NFTs of one option, and pairs or unpairs them. */
export function LinkOwnershipNFT({ id }: { id: OwnershipNFTType }) {
  const foot = useToastFoot();
  const { isGettingNFTInfo, isHasOwnerNFT, actions } = useUserOwnershipNFTsStore();
  const isLinked = useCommonController((state) => state.ownershipNFTType === id);
  const isVerified = useCommonController((state) => state.myProfile.isVerified);
  const walletNeed = useWalletNeed();
  const check = useEffectEvent(() => {
    const { username = '', fullname = '' } = useCommonController.getState().myProfile;
    if (id === 'opounft') void actions.checkUserHasNFTs();
    else void actions.checkUserHasNFTByType(id, id === 'ounft' ? username : fullname);
  });
  useEffect(() => check(), [id]);
  const link = (isOn: boolean) => () => void actions.postLinkOwnershipNFTs(id, isOn);

  const next = (): ReactNode => {
    // What is paired can always be taken back.
    if (isLinked) return <Next button="user:link_nft:btn_unlink" onPress={link(false)} />;
    if (isGettingNFTInfo || !walletNeed) return <LoadingIndicator />;
    if (walletNeed === 'activation') {
      return (
        <Next
          warning="user:link_nft:warning_activate_wallet"
          button="user:link_nft:btn_activate_wallet"
          onPress={openActivation}
        />
      );
    }
    if (walletNeed === 'recovery') {
      return (
        <Next
          warning="user:link_nft:warning_recover_wallet"
          button="user:link_nft:btn_recover_wallet"
          onPress={openRecovery}
        />
      );
    }
    if (!isVerified) {
      return (
        <HelperText
          type="warning"
          variant="filler"
          icon="TriangleExclamation"
          useI18n
          text="user:link_nft:warning_verify_account"
        />
      );
    }
    if (isHasOwnerNFT) return <Next isMain button="user:link_nft:btn_link_now" onPress={link(true)} />;
    return <Next button="user:link_nft:btn_get_nft" onPress={showHowToGetOne} />;
  };
  return (
    <View testID="link_nft" style={tw('px-large pb-extraLarge gap-large')}>
      <TextComponentV45.H5SemiBold role="heading" useI18n>
        {NFT_OWNERSHIP_OPTIONS.find((option) => option.id === id)!.text}
      </TextComponentV45.H5SemiBold>
      <Preview id={id} />
      <View ref={foot} style={[{ minHeight: 48 }, tw('justify-center')]}>
        {next()}
      </View>
    </View>
  );
}
