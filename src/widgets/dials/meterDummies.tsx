/*
 * Empty views that take a meter's style; both names share one component.
 */
import { View } from 'react-native';

import type { MeterProps } from './Meter';

/** Keep a meter's place. */
export const SpinMeterDummy = ({ style }: Pick<MeterProps, 'style'>) => <View style={style} />;
export const MetaMeterDummy = SpinMeterDummy;
