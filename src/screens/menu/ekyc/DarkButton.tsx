import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';

interface DarkButtonProps {
  icon: string;
  'aria-label': string;
  testID?: string;
  disabled?: boolean;
  onPress: () => void;
}

/** An icon to press on the dark ground around a picture. */
export const DarkButton = ({ icon, ...rest }: DarkButtonProps) => (
  <TouchableFade
    {...rest}
    role="button"
    style={[tw('items-center justify-center'), { width: 44, height: 44 }]}
  >
    <Icon icon={icon} size={20} tintColor={colorTokens.colorIconOnColorStatis} />
  </TouchableFade>
);
