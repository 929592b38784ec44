import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';

const ways = [
  [
    'iconNFTPlus',
    'user:link_nft.get_your_ownership_ntf_instruction.create_nfts_title',
    'user:link_nft.get_your_ownership_ntf_instruction.create_nfts_description',
  ],
  [
    'iconMarketplace',
    'user:link_nft.get_your_ownership_ntf_instruction.marketplace_title',
    'user:link_nft.get_your_ownership_ntf_instruction.marketplace_description',
  ],
] as const;

/** Says where the NFTs of names come from. */
export function GetOwnershipNFTs() {
  const t = useT();
  return (
    <View testID="get_ownership_nfts" style={tw('px-large pb-extraLarge gap-base')}>
      <TextComponentV45.H5SemiBold role="heading">
        {t('user:link_nft.get_your_ownership_ntf_instruction.title')}
      </TextComponentV45.H5SemiBold>
      <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
        {t('user:link_nft.get_your_ownership_ntf_instruction.description')}
      </TextComponentV45.BodyMRegular>
      {ways.map(([icon, title, description]) => (
        <View key={icon} style={tw('items-center gap-small rounded-md border border-colorBorder p-large')}>
          <Icon icon={icon} size={48} />
          <TextComponentV45.H5SemiBold className="text-center">{t(title)}</TextComponentV45.H5SemiBold>
          <TextComponentV45.BodyMRegular className="text-center">
            {t(description)}
          </TextComponentV45.BodyMRegular>
        </View>
      ))}
    </View>
  );
}
