/** A picture as the gallery shows, saves and shares it. */
export interface GalleryEntry {
  url: string;
  id?: string;
  /** Width by height, where it is known. */
  ratio?: number;
}

interface GalleryImage {
  id?: string;
  url?: string;
  uri?: string;
  name?: string;
  width?: number;
  height?: number;
}

/** Contents call a picture's address `url`, pickers `uri`; some callers have the address alone. */
export type GallerySource = string | GalleryImage;

export const toEntries = (source: GallerySource | GallerySource[]): GalleryEntry[] =>
  [source].flat().map((image) => {
    if (typeof image === 'string') return { url: image };
    const { id, url, uri, name, width, height } = image;
    return { id, url: url || uri || name || '', ratio: width && height ? width / height : undefined };
  });
