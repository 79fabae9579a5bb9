/**
 * Browsers decode an image element anew when it is uploaded, inside the frame that first shows it. A bitmap that was
 * decoded on another thread spares the frame that. It is kept only briefly, since it is far larger than the file.
 */
const KEEP_MS = 10_000;

const bitmaps = new WeakMap<object, ImageBitmap>();

/** Never fails: without a bitmap the picture is only slower to appear. */
export async function decodeAhead(image: HTMLImageElement, file: Blob): Promise<void> {
  // WebKit reads a bitmap back for each upload, which takes longer than decoding the picture there.
  if (globalThis.navigator?.vendor?.startsWith('Apple')) return;
  const bitmap = await globalThis.createImageBitmap?.(file, { premultiplyAlpha: 'premultiply' }).catch(() => undefined);
  if (!bitmap) return;
  bitmaps.set(image, bitmap);
  setTimeout(() => takeDecoded(image)?.close(), KEEP_MS);
}

/** Whoever takes the bitmap closes it. */
export function takeDecoded(image: object): ImageBitmap | undefined {
  const bitmap = bitmaps.get(image);
  bitmaps.delete(image);
  return bitmap;
}
