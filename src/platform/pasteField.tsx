import { File } from 'expo-file-system';
import { TextInputWrapper } from 'expo-paste-input';
import type { ReactElement } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PastedFile {
  fileName: string;
  type: string;
  fileSize: number;
  uri: string;
  /** Why it could not be read. */
  error?: string;
  /** The bytes; browsers only. */
  file?: Blob;
}

export interface PasteFieldProps {
  onPasteFiles: (files: PastedFile[]) => void;
  /** One text field. */
  children: ReactElement;
  style?: StyleProp<ViewStyle>;
}

const types: Record<string, string> = { gif: 'image/gif', png: 'image/png', webp: 'image/webp' };

function toPasted(uri: string): PastedFile {
  const fileName = uri.slice(uri.lastIndexOf('/') + 1);
  const type = types[fileName.slice(fileName.lastIndexOf('.') + 1).toLowerCase()] ?? 'image/jpeg';
  const { exists, size } = new File(uri);
  return { fileName, type, fileSize: size, uri, error: exists ? undefined : 'The picture is gone' };
}

/** Stands around a text field and tells of pictures that are pasted into it. Texts go their usual way. */
export const PasteField = ({ onPasteFiles, ...rest }: PasteFieldProps) => (
  <TextInputWrapper
    {...rest}
    onPaste={(pasted) => {
      if (pasted.type === 'images') onPasteFiles(pasted.uris.map(toPasted));
    }}
  />
);
