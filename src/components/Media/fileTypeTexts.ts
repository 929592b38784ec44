import type { TextKey } from '../../locales/i18n';

/** The words for kinds of files in a sentence. */
export const fileTypeTexts = {
  image: 'file_type:image',
  video: 'file_type:video',
  file: 'file_type:file',
} satisfies Record<string, TextKey>;
export type FileKind = keyof typeof fileTypeTexts;
