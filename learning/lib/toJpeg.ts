/** Phones can't draw larger pictures; their photos are smaller. */
const longest = 4096;

/** A photo, upright and small enough to be sent, as a data address. Nothing when it can't be read. */
export async function toJpeg(photo: Blob, quality = 0.5): Promise<string | undefined> {
  const source = URL.createObjectURL(photo);
  try {
    const picture = new Image();
    picture.src = source;
    await picture.decode();
    const { naturalWidth, naturalHeight } = picture; // the browser has turned it upright
    const scale = Math.min(1, longest / Math.max(naturalWidth, naturalHeight));
    const canvas = document.createElement('canvas');
    canvas.width = Math.round(naturalWidth * scale);
    canvas.height = Math.round(naturalHeight * scale);
    canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
    return canvas.toDataURL('image/jpeg', quality);
  } catch {
    return undefined;
  } finally {
    URL.revokeObjectURL(source);
  }
}
