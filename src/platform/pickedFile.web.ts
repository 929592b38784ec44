import type { PickedFile } from './pickedFile';

export type { PickedFile };

/** Browsers send bytes, not places, so a file that was only named is read first. */
export async function openPickedFile<File extends PickedFile>(file: File): Promise<File> {
  if (file.file || !file.uri) return file;
  return { ...file, file: await (await fetch(file.uri)).blob() };
}

export function appendFile(form: FormData, field: string, { file, name, mime }: PickedFile) {
  if (!file) throw new Error('This file has no content');
  const content = mime && file.type !== mime ? file.slice(0, file.size, mime) : file;
  form.append(field, content, name);
}
