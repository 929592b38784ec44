import { type Ref, useImperativeHandle, useRef } from 'react';
import type { ImageSourcePropType } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { withLogo } from './qrLogo';

export interface QrCodeHandle {
  /** Resolves with a PNG picture in Base64. */
  toPicture: () => Promise<string>;
}

interface QrCodeProps {
  ref?: Ref<QrCodeHandle>;
  value: string;
  /** Points, with the margin. */
  size: number;
  /** Light around the code, which others need to find it. Without one, whoever draws it leaves some. */
  margin?: number;
  /** Stands in the middle; enough of the code is left to be read. */
  logo?: ImageSourcePropType;
  logoSize?: number;
}

interface Drawing {
  toDataURL: (take: (data: string) => void, size: object) => void;
}

/** Pixels. */
const pictureSide = 1024;

export function QrCode({ ref, value, size, margin = 0, logo, logoSize = 0 }: QrCodeProps) {
  const drawing = useRef<Drawing>(null);
  useImperativeHandle(ref, () => ({
    toPicture: async () => {
      const data = await new Promise<string>((resolve) =>
        drawing.current?.toDataURL(resolve, { width: pictureSide, height: pictureSide }),
      );
      return withLogo(data.replaceAll(/\s/g, ''), logo, logoSize / (size + 2 * margin));
    },
  }));
  return (
    <QRCode
      getRef={(view: Drawing | null) => {
        drawing.current = view;
      }}
      value={value}
      size={size}
      quietZone={margin}
      logo={logo}
      logoSize={logoSize || undefined}
      logoBackgroundColor="transparent"
      ecl="Q"
    />
  );
}
