import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';

/** A picture from the user's library as a data address, no larger than the screen needs; undefined when none was picked. */
export async function pickPhoto(longestSide: number): Promise<string | undefined> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'] });
  const [photo] = assets ?? [];
  if (!photo) return undefined;
  const context = ImageManipulator.manipulate(photo.uri);
  if (Math.max(photo.width, photo.height) > longestSide) {
    context.resize(photo.width > photo.height ? { width: longestSide } : { height: longestSide });
  }
  const image = await context.renderAsync();
  const { base64 } = await image.saveAsync({ base64: true, compress: 0.7, format: SaveFormat.JPEG });
  return base64 && `data:image/jpeg;base64,${base64}`;
}
