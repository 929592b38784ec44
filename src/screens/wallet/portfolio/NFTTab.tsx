import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { loadNFTs } from '../../../components/NFT/loadNFTs';
import { codeOfType, entitiesOfNFTs, textsOfTypes } from '../../../components/NFT/nftKinds';
import { NFTTabPlaceholder } from '../../../components/NFT/NFTPlaceholder';
import { useNftsStore } from '../../../store/wallet/nftsStore';
import { NFTType } from '../../../store/wallet/walletConstants';
import { Empty } from './EmptyWallet';
import { NFTSection } from './NFTSection';
import { TitleNFTTooltip } from './TitleNFTTooltip';

function NFTTab({ type }: { type: NFTType }) {
  const sections = useNftsStore((state) => state.sectionNFTs[type]);
  const [isLoading, setLoading] = useState(true);
  const load = () => {
    setLoading(true);
    void loadNFTs(type).then(() => setLoading(false));
  };
  useEffect(() => void loadNFTs(type).then(() => setLoading(false)), [type]);

  const code = codeOfType(type);
  const texts = textsOfTypes[code];
  const lists = entitiesOfNFTs.map((entity) => sections[entity]);
  if (!lists.some((list) => list?.length)) {
    if (isLoading) return <NFTTabPlaceholder />;
    if (lists.includes(undefined)) return <LoadFailed onRetry={load} />;
    return <Empty label={texts.empty} />;
  }
  return (
    <View testID={`nft_tab.${code}`} style={tw('gap-large p-large')}>
      <TitleNFTTooltip isMain title={texts.title} contentTooltip={texts.tooltip} />
      {entitiesOfNFTs.map((entity) => (
        <NFTSection key={entity} type={type} entity={entity} />
      ))}
    </View>
  );
}

/** The NFTs that prove names. */
export const ONFTs = () => <NFTTab type={NFTType.ONFT} />;
/** The NFTs that others' names are made of. */
export const ENFTs = () => <NFTTab type={NFTType.ENFT} />;
