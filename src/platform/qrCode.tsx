import type { ImageSourcePropType } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

interface QrCodeProps {
  value: string;
  /** Points, without a margin: whoever draws it leaves some light around it. */
  size: number;
  /** Stands in the middle; enough of the code is left to be read. */
  logo?: ImageSourcePropType;
  logoSize?: number;
}

export const QrCode = ({ value, size, logo, logoSize }: QrCodeProps) => (
  <QRCode
    value={value}
    size={size}
    logo={logo}
    logoSize={logoSize}
    logoBackgroundColor="transparent"
    ecl="Q"
  />
);
