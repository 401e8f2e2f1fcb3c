import { usePanel } from '../../control/panel';
import { IconCharts } from '../../icons/life';
import { about, useLifeNavigation } from '../../state/navigation';
import { PageRow } from './PageRow';

/** The way to the charts of a component that measures something. */
export function ChartsRow() {
  const { reported } = usePanel();
  const { push } = useLifeNavigation();
  return <PageRow title="Charts" icon={<IconCharts />} onPress={() => push('LifeChart', about(reported))} />;
}
