import { File, Paths } from 'expo-file-system';
import { Asset } from 'expo-media-library';

/** `data` is a picture in Base64. */
type Picture = { url: string } | { data: string };

/** Runs with the picture as a file, which is gone afterwards. Rejects when there is no picture to be had. */
export async function withPictureFile<Result>(
  picture: Picture,
  name: string,
  run: (file: File) => Promise<Result>,
) {
  const file = new File(Paths.cache, name);
  try {
    if (file.exists) file.delete();
    if ('url' in picture) await File.downloadFileAsync(picture.url, file);
    else await file.write(picture.data, { encoding: 'base64' });
    return await run(file);
  } finally {
    if (file.exists) file.delete();
  }
}

/** Puts a picture into the member's own library. */
export const savePicture = async (picture: Picture, name: string) => {
  await withPictureFile(picture, name, (file) => Asset.create(file.uri));
};
