import type { savePicture as save } from './photoLibrary';

/** The bytes behind an address. Rejects for an error page. */
export async function fetchPicture(url: string) {
  const answer = await fetch(url);
  if (!answer.ok) throw new Error(`The picture's address answered ${answer.status}`);
  return answer.blob();
}

/** Browsers keep a member's pictures among the downloads. */
export const savePicture: typeof save = async (picture, name) => {
  const blob = await fetchPicture('url' in picture ? picture.url : `data:image/png;base64,${picture.data}`);
  const link = document.createElement('a');
  link.href = URL.createObjectURL(blob);
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000); // the browser may still read it
};
