/** Width and height of an MP4 or QuickTime video, from the header of its first visible track. */
export async function sizeOfVideo(file: Blob) {
  const bytes = Buffer.from(await file.arrayBuffer());
  for (let at = bytes.indexOf('tkhd'); at > 0; at = bytes.indexOf('tkhd', at + 4)) {
    const sizes = at + (bytes[at + 4] === 1 ? 92 : 80); // the longer version has 64-bit times
    if (sizes + 8 > bytes.length) break;
    const [width, height] = [bytes.readUInt32BE(sizes) >>> 16, bytes.readUInt32BE(sizes + 4) >>> 16];
    const isTurned = bytes.readInt32BE(sizes - 36) === 0; // held upright, the phone only notes the turn
    if (width && height) return isTurned ? { width: height, height: width } : { width, height };
  }
  return {};
}
