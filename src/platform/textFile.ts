import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';

/** Files in here are seen by the member, and by other apps. */
const downloads = 'file:///storage/emulated/0/Download';

/** Leaves a text where the member finds it. Resolves with the name that the file has got: none is overwritten. */
export async function saveTextFile(text: string, name: string): Promise<string> {
  if (Platform.OS === 'ios') {
    const [stem, ending] = name.split(/(?=\.[^.]*$)/);
    let free = name;
    for (let copy = 1; new File(Paths.document, free).exists; copy++)
      free = `${stem}(${copy})${ending ?? ''}`;
    await new File(Paths.document, free).write(text);
    return free;
  }
  const file = new File(Paths.cache, name);
  try {
    await file.write(text);
    // Only the system's own folder may be written into, not a path in it.
    await file.copy(new Directory(downloads));
  } finally {
    if (file.exists) file.delete();
  }
  return name;
}
