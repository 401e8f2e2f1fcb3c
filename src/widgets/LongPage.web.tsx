import { ScrollView } from 'react-native';

import type { LongPageProps } from './LongPage';

/** As LongPage.tsx. react-native-web's lists have each turn of a mouse wheel wait for the page. */
export const LongPage = (props: LongPageProps) => <ScrollView {...props} />;
