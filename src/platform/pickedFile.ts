import { File as DeviceFile, FileMode } from 'expo-file-system';
import { Platform } from 'react-native';

/** A file as the device's pickers give it. */
export interface PickedFile {
  name?: string;
  /** Where the bytes lie. */
  uri?: string;
  mime?: string;
  size?: number;
  /** Tells files of one name apart. */
  uploadKey?: string;
  /** Other pickers' words for the name. */
  filename?: string;
  fileName?: string;
  /** The bytes themselves; browsers only. */
  file?: Blob;
}

/** Makes a picked file ready to be a part of a form. Rejects when it can't be read: iOS would never end that upload. */
export async function openPickedFile<File extends PickedFile>(file: File): Promise<File> {
  if (Platform.OS === 'ios' && file.uri) new DeviceFile(file.uri).open(FileMode.ReadOnly).close();
  return file;
}

/** The phone's networking reads the bytes from `uri` while it sends them. */
export function appendFile(form: FormData, field: string, file: PickedFile) {
  form.append(field, { uri: file.uri, name: file.name, type: file.mime } as unknown as Blob);
}
