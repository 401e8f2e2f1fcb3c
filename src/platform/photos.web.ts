/** As photos.ts, made no larger than `longestSide` pixels. */
export async function pickPhoto(longestSide: number): Promise<string | undefined> {
  const file = await pickFile();
  // Without a file, undefined goes straight back and nothing is decoded.
  return file && shrink(file, longestSide);
}

const pickFile = () =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.addEventListener('change', () => resolve(input.files?.[0]));
    // Without this, closing the dialog with nothing chosen would leave the promise, and whoever
    // awaits it, pending.
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  });

/** Throws when the file is no picture that the browser can read. */
async function shrink(file: File, longestSide: number): Promise<string> {
  const picture = await createImageBitmap(file);
  // The 1 keeps small pictures from growing: with 1000 allowed, 4000 by 3000 gives 0.25, so 1000
  // by 750, while 800 by 600 stays.
  const scale = Math.min(1, longestSide / Math.max(picture.width, picture.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', 0.7);
}
