import { launchImageLibraryAsync } from 'expo-image-picker';

/** A picture from the user's library as a data address; undefined when none was picked. */
export async function pickPhoto(_longestSide: number): Promise<string | undefined> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: ['images'], quality: 0.7, base64: true });
  const [photo] = assets ?? [];
  return photo?.base64 ? `data:${photo.mimeType ?? 'image/jpeg'};base64,${photo.base64}` : undefined;
}
