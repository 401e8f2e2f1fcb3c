import { Image } from 'react-native';

import { LogoHalvio } from '../icons/older';
import { useOlder } from '../theme/older';

/** The mark of whoever's edition of the app this is: a drawn one, or the picture that it brings along. */
export function Logo({ width }: { width: number }) {
  const { brandName, brandLogoSrc } = useOlder().constants;
  if (brandName === 'Halvio') return <LogoHalvio style={{ width, color: 'white' }} />;
  return (
    <Image
      source={{ uri: brandLogoSrc }}
      aria-label={brandName}
      resizeMode="contain"
      style={{ width, height: width * 0.45 }}
    />
  );
}
