import { useRoute } from '@react-navigation/native';
import { Text } from 'react-native';
import { brand } from '../../brand/brand';
import { NoSuchPage } from '../../frames/NoSuchPage';
import { IconSearch } from '../../icons/life';
import { useLife } from '../../theme/LifeTheme';
import { EmptyPage } from '../../widgets/EmptyPage';
import { RouteFrame } from './RouteFrame';

/** For an address that leads nowhere, or only in the older interface, and for what can't be added by hand, as water heaters. */
export function NuScreen404() {
  const { name, path } = useRoute();
  const text = name === 'LifeWeather' ? 'The weather is shown at the top of your home.' : undefined;
  return <RouteFrame>{text || path ? <NoSuchPage text={text} /> : <NotByHand />}</RouteFrame>;
}

function NotByHand() {
  const { styles } = useLife();
  return (
    <EmptyPage icon={<IconSearch />} text="Under development, coming soon.">
      <Text style={[styles.value, { textAlign: 'center' }]}>
        What a {brand.brandName} Hub controls already joins your home by itself.
      </Text>
    </EmptyPage>
  );
}
