import { useEffect } from 'react';
import { View } from 'react-native';

import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PageScroll } from '../../../components/frame/PageScroll';
import { useNFTsReload } from '../../../components/NFT/useNFTsReload';
import { NFT_OWNERSHIP_OPTIONS, type OwnershipNFTType } from '../../../config/nftOwnership';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useModalStore } from '../../../store/modalStore';
import { useCommonController } from '../../../store/session/commonController';
import { useUserOwnershipNFTsStore } from '../../../store/session/userOwnershipNFTsStore';
import { LinkOwnershipNFT } from './LinkOwnershipNFT';

const namesOfProfile = ['USERNAME', 'PERSONAL_NAME'] as const;

const openOption = (id: OwnershipNFTType) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    useAppBottomSheet: true,
    closeOutSide: false,
    ContentComponent: <LinkOwnershipNFT id={id} />,
  });

/** Lets members pair the NFTs that prove their names with their profile. One pairing at a time. */
export function UserLinkNFTScreen({ route }: ScreenProps<'user-link-nft'>) {
  const username = useCommonController((state) => state.myProfile.username);
  const linked = useCommonController((state) => state.ownershipNFTType);
  useNFTsReload(route.params?.isFetchNFT ?? false, namesOfProfile);
  useEffect(() => {
    if (username) void useUserOwnershipNFTsStore.getState().actions.getUserNFTsLinked(username, true);
  }, [username]);
  return (
    <View testID="user_link_nft" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        hasShadow={false}
        useI18n
        headerTitle={{ title: { text: 'user:link_nft:title' } }}
      />
      <PageScroll contentContainerStyle={tw('px-large pb-extraLarge')}>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="py-base">
          user:link_nft:description
        </TextComponentV45.BodyMRegular>
        {NFT_OWNERSHIP_OPTIONS.map(({ id, text }) => (
          <View key={id}>
            <DividerV45 />
            <DocumentItem
              type="childrenItem"
              testID={`user_link_nft.${id}`}
              label={text}
              leftIcon="iconNFT"
              disabled={Boolean(linked) && linked !== id}
              rightComponent={
                linked === id && (
                  <View style={tw('rounded-pill bg-colorNotificationSuccessShade px-small py-tiny')}>
                    <TextComponentV45.BodySMedium useI18n color={colorTokens.colorTextBodySuccess}>
                      user:link_nft:text_linked
                    </TextComponentV45.BodySMedium>
                  </View>
                )
              }
              onPress={() => openOption(id)}
            />
          </View>
        ))}
      </PageScroll>
    </View>
  );
}
