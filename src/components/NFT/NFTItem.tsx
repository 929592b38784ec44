import { memo } from 'react';
import { View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Image } from '../../baseComponents/Image/Image';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../navigation/navigation';
import { type NFTKind, useNftsStore } from '../../store/wallet/nftsStore';
import { own } from '../../utils/own';
import { TrackingEventChain } from '../../utils/tracking/events';
import type { TrackingEventViewNFTType } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { formatNFTPrice } from './nftPrice';
import { tileSize } from './nftSizes';

interface NFTItemProps extends NFTKind {
  hash: string;
  /** Where it stands. */
  typeEvent: (typeof TrackingEventViewNFTType)[keyof typeof TrackingEventViewNFTType];
}

/** An NFT's picture and price. It opens the NFT. */
export const NFTItem = memo(function NFTItem({ hash, type, entity, typeEvent }: NFTItemProps) {
  const nft = useNftsStore((state) => own(state.dataNFTs, hash));
  const open = () => {
    trackEvent({ event: TrackingEventChain.NFT_DETAIL_VIEWED, properties: { nft_source: typeEvent } });
    rootNavigation.navigate('nft-detail', { hash, type, entity });
  };
  return (
    <TouchableFade testID="nft_item" aria-label={nft?.value} onPress={open} style={tileSize}>
      <Image
        source={nft?.uri}
        contentFit="contain"
        style={[tileSize, tw('rounded-md bg-colorBackgroundPlaceholder')]}
      />
      <View
        style={[
          tw('absolute flex-row items-center gap-tiny rounded-md px-tiny'),
          { left: 8, bottom: 8, paddingVertical: 2, backgroundColor: '#000000A6' },
        ]}
      >
        <Icon icon="iconQavTokenPng" size={16} />
        <TextComponentV45.BodySMedium color={colorTokens.colorTextOnColorStatis}>
          {formatNFTPrice(nft?.price)}
        </TextComponentV45.BodySMedium>
      </View>
    </TouchableFade>
  );
});
