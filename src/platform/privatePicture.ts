import { Directory, File, Paths } from 'expo-file-system';

/** Only the app sees these, and only while they are needed. */
const folder = new Directory(Paths.cache, 'private-pictures');
/** Each picture that is made smaller leaves a copy here. */
const copies = new Directory(Paths.cache, 'ImageManipulator');

function remove(directory: Directory) {
  try {
    if (directory.exists) directory.delete();
  } catch {
    // The next start tries again.
  }
}
export const removeCopies = () => remove(copies);

/** A picture that can be a part of a form. */
export interface FormPicture {
  name: string;
  mime: string;
  size: number;
  content: Blob | { uri: string; name: string; type: string };
}

/** Removes what an earlier run of the app may have left. */
export function sweepPrivatePictures() {
  remove(folder);
  removeCopies();
}

/** Runs with a PNG picture, given in Base64, as a file that is gone afterwards, whatever happens. */
export async function withPrivatePicture<Result>(
  data: string,
  name: string,
  run: (picture: FormPicture) => Promise<Result>,
) {
  if (!folder.exists) folder.create({ intermediates: true });
  const file = new File(folder, name);
  const mime = 'image/png';
  try {
    await file.write(data, { encoding: 'base64' });
    return await run({ name, mime, size: file.size, content: { uri: file.uri, name, type: mime } });
  } finally {
    if (file.exists) file.delete();
  }
}
