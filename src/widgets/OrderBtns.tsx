import { Text, View } from 'react-native';

import { CircleIconText, IconChevronDown, IconChevronUp, IconLoading } from '../icons/life';
import { useLife } from '../theme/LifeTheme';
import { Touch } from './Touch';

interface OrderBtns1Props {
  /** What is moved: "Living room". */
  label?: string;
  loading?: boolean;
  /** Handed back with each tap. */
  currentidx: number;
  topbottom: 'top' | 'mid' | 'bottom';
  actionfn: (index: number, direction: -1 | 1) => void;
}

interface OrderBtnsProps extends OrderBtns1Props {
  /** Shown in front, counted from 1. */
  showidx?: number;
}

/** What stands between the arrows. */
const signs = { adjustbtns: '|', orderbtns: '-' };

/** Arrows that move an entry of a list up and down. */
export const OrderBtns = (props: OrderBtnsProps) => <Arrows look="adjustbtns" {...props} />;

/** The same without a ground of its own. */
export const OrderBtns1 = (props: OrderBtns1Props) => <Arrows look="orderbtns" {...props} />;

function Arrows({
  look,
  label = '',
  loading,
  currentidx,
  topbottom,
  actionfn,
  showidx,
}: OrderBtnsProps & { look: keyof typeof signs }) {
  const { styles, constants } = useLife();
  if (loading) return <IconLoading style={styles.main_setting_orderbtns_text} />;

  const arrow = (name: string, direction: -1 | 1, Icon: typeof IconChevronUp) => (
    <Touch
      label={`Move ${label} ${name}`}
      onPress={() => actionfn(currentidx, direction)}
      style={styles[`main_setting_${look}_block`]}
      pressedStyle={{ backgroundColor: 'white' }}
    >
      <Icon style={styles.main_setting_orderbtns_icon} />
    </Touch>
  );
  return (
    <View style={styles[`main_setting_${look}`]}>
      {showidx !== undefined && (
        <View style={{ marginLeft: constants.space.s }}>
          <CircleIconText
            style={[styles.main_controlpanel_metainforow_icon, { color: constants.inkColor }]}
            value={String(showidx)}
          />
        </View>
      )}
      {topbottom !== 'top' && arrow('up', -1, IconChevronUp)}
      {topbottom === 'mid' && <Text style={styles[`main_setting_${look}_seperator`]}>{signs[look]}</Text>}
      {topbottom !== 'bottom' && arrow('down', 1, IconChevronDown)}
    </View>
  );
}
