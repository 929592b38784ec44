interface Named {
  uploadKey?: string;
  name?: string;
  filename?: string;
  fileName?: string;
}

let count = 0;

/** Gives a picked file a key of its own, because members attach different files of one name. */
export const withUploadKey = <File extends Named>(file: File): File & { uploadKey: string } => ({
  ...file,
  uploadKey: `${Date.now().toString(36)}-${++count}`,
});

/** The key under which the uploader keeps a file's progress, result and error. */
export const uploadKeyOf = ({ uploadKey, name, filename, fileName }: Named) =>
  uploadKey ?? name ?? filename ?? fileName ?? '';
