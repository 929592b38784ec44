import { getDocumentAsync } from 'expo-document-picker';

import type { PickedFile } from './pickedFile';

export interface DocumentOptions {
  multiple?: boolean;
  /** MIME types; any when left out. */
  type?: string[];
}

/** Lets the member choose documents. Rejects when they choose none. */
export async function pickDocuments(options: DocumentOptions = {}): Promise<PickedFile[]> {
  const { canceled, assets } = await getDocumentAsync(options);
  if (canceled) throw new Error('The member has cancelled');
  return assets.map(({ name, size, uri, mimeType, file }) => ({ name, size, uri, mime: mimeType, file }));
}
