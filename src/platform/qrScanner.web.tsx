import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { APP_ENV, getEnv } from '../config/env';
import type { QrScannerProps, readQrCode as readOnPhones } from './qrScanner';

/** Browsers have no scanner. While the app is developed, a field stands for what the camera would read. */
export function QrScanner({ onScan, style }: QrScannerProps) {
  const [text, setText] = useState('');
  return (
    <View style={[styles.view, style]}>
      {getEnv('APP_ENV') !== APP_ENV.PRODUCTION && (
        <TextInput
          testID="qr_scanner.text"
          aria-label="QR"
          value={text}
          onChangeText={setText}
          onSubmitEditing={() => onScan(text)}
          style={styles.field}
        />
      )}
    </View>
  );
}

async function loadDetector() {
  const { BarcodeDetector, prepareZXingModule } = await import('barcode-detector/ponyfill');
  prepareZXingModule({ overrides: { locateFile: (file: string) => `/${file}` } });
  return new BarcodeDetector({ formats: ['qr_code'] });
}

export const readQrCode: typeof readOnPhones = async (uri) => {
  const [detector, picture] = await Promise.all([loadDetector(), fetch(uri).then((answer) => answer.blob())]);
  const [code] = await detector.detect(picture);
  return code?.rawValue;
};

const styles = StyleSheet.create({
  view: { backgroundColor: '#2B2B33', alignItems: 'center', paddingTop: 200 },
  field: {
    width: 200,
    padding: 8,
    borderRadius: 8,
    fontSize: 12,
    color: 'white',
    backgroundColor: 'rgba(255, 255, 255, 0.15)',
  },
});
