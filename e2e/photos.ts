import sharp from 'sharp';

const colors = ['#8043cc', '#27bb36', '#ef6506'];

/** Three pictures that a phone has given one name. */
export const photos = () =>
  Promise.all(
    colors.map(async (background) => ({
      name: 'IMG_0001.jpg',
      mimeType: 'image/jpeg',
      buffer: await sharp({ create: { width: 800, height: 600, channels: 3, background } })
        .jpeg()
        .toBuffer(),
    })),
  );
