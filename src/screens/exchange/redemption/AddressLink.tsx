import { segment } from '../../../api/path';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { openUrl } from '../../../platform/openUrl';
import { shortenAddress } from '../../../utils/walletNumbers';

/** An address on a chain. It opens the page of the chain's explorer, whose own address ends in a slash. */
export const AddressLink = ({ address, explorer }: { address: string; explorer: string }) => (
  <TouchableFade role="link" hitSlop={12} onPress={() => void openUrl(explorer + segment(address))}>
    <TextComponentV45 variant="bodyMMedium" color={colorTokens.colorTextLink}>
      {shortenAddress(address)}
    </TextComponentV45>
  </TouchableFade>
);
