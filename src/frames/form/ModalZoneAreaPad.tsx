import { areaText } from '../../climate/zone';
import { useShownValue } from '../../control/shownValue';
import { DELETE, type Limits, typedNumber, typeKey } from '../../values/typedNumber';
import { type CardProps, ModalCard, ModalOption } from '../../widgets/layers';
import { NumPad } from '../../widgets/NumPad';

interface Props extends CardProps, Limits {
  title: string;
  subtitle: string;
  /** Undefined while there is none. */
  selectedArea: number | undefined;
  setSelectedArea: (area: number) => void;
  /** By default it's an area. */
  unit?: string;
}

/** A card on which a number is typed, as a rule an area. */
export function ModalZoneAreaPad({ title, subtitle, selectedArea, setSelectedArea, unit = 'm²', ...props }: Props) {
  const { visible, setVisible, decimal } = props;
  const [typed, setTyped] = useShownValue<string | undefined>(undefined, visible);
  const text = typed ?? String(selectedArea || '');
  const area = typedNumber(text, props);
  /** The first digit takes the place of what is set. */
  const type = (key: string) => setTyped(typeKey(key === DELETE ? text : (typed ?? ''), key, props));
  return (
    <ModalCard
      visible={visible}
      title={title}
      subtitle={`${subtitle}\n\n${text ? `${text} ${unit}` : areaText()}`}
      canClose
      onBack={() => setVisible(false)}
    >
      <NumPad decimal={decimal} onKey={type} />
      <ModalOption
        title="Set"
        disabled={area === undefined}
        onPress={() => {
          if (area === undefined) return;
          setSelectedArea(area);
          setVisible(false);
        }}
      />
    </ModalCard>
  );
}
