import { CameraView, scanFromURLAsync } from 'expo-camera';
import type { StyleProp, ViewStyle } from 'react-native';

export interface QrScannerProps {
  /** Gets the text of each code that is seen, several times a second. */
  onScan: (text: string) => void;
  style?: StyleProp<ViewStyle>;
}

/** Looks for QR codes with the camera at the phone's back, which the member has allowed before. */
export const QrScanner = ({ onScan, style }: QrScannerProps) => (
  <CameraView
    facing="back"
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={({ data }) => onScan(data)}
    style={style}
  />
);

/** The text of the first QR code in a picture, if it holds one. Rejects for what is no picture. */
export async function readQrCode(uri: string) {
  const [code] = await scanFromURLAsync(uri, ['qr']);
  return code?.data;
}
