import type { ComposerFile } from './createPostStore';

/** The picked files that are not attached yet. */
export const clearExistingFiles = (files: ComposerFile[], picked: ComposerFile[]) =>
  picked.filter(({ name, size }) => !files.some((file) => file.name === name && file.size === size));
