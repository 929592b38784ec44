import { Image } from '../../../baseComponents/Image/Image';

export const TokenIcon = ({ icon, size }: { icon?: string; size: number }) => (
  <Image source={icon} style={{ width: size, height: size, borderRadius: size / 2 }} />
);
