import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { NFTItem } from '../../../components/NFT/NFTItem';
import { codeOfKind, textsOfKinds } from '../../../components/NFT/nftKinds';
import { tileGap } from '../../../components/NFT/nftSizes';
import { rootNavigation } from '../../../navigation/navigation';
import { type NFTKind, useNftsStore } from '../../../store/wallet/nftsStore';
import { TrackingEventViewNFTType } from '../../../utils/tracking/eventValues';
import { TitleNFTTooltip } from './TitleNFTTooltip';

/** The first NFTs of a kind, and the way to all of them. */
export function NFTSection({ type, entity }: NFTKind) {
  const hashes = useNftsStore((state) => state.sectionNFTs[type][entity]);
  if (!hashes?.length) return null;
  const code = codeOfKind({ type, entity });
  const texts = textsOfKinds[code];
  return (
    <View testID={`nft_section.${code}`} style={tw('gap-tiny')}>
      <View style={tw('flex-row items-center justify-between gap-small')}>
        <TitleNFTTooltip title={texts.title} contentTooltip={texts.tooltip} />
        <ButtonV45.Primary
          testID={`nft_section.${code}.more`}
          type="ghost"
          useI18n
          onPress={() => rootNavigation.navigate('all-nfts', { type, entity })}
        >
          chain:nft:button_more
        </ButtonV45.Primary>
      </View>
      <View style={[tw('flex-row'), { gap: tileGap }]}>
        {hashes.map((hash) => (
          <NFTItem key={hash} {...{ hash, type, entity }} typeEvent={TrackingEventViewNFTType.NFT_TAB} />
        ))}
      </View>
    </View>
  );
}
