import { areaText } from '../../climate/zone';
import { useShownValue } from '../../control/shownValue';
import { DELETE, type Limits, typedNumber, typeKey } from '../../values/typedNumber';
import { type CardProps, ModalCard, ModalOption } from '../../widgets/layers';
import { NumPad } from '../../widgets/NumPad';

interface Props extends CardProps, Limits {
  title: string;
  subtitle: string;
  /** In square metres; undefined while there is none. */
  selectedArea: number | undefined;
  setSelectAreaFn: (area: number) => void;
}

/** A card on which an area is typed. */
export function ModalZoneAreaPad({ title, subtitle, selectedArea, setSelectAreaFn, ...props }: Props) {
  const { modalVisible, setVisibleFn, decimal } = props;
  const [typed, setTyped] = useShownValue<string | undefined>(undefined, modalVisible);
  const text = typed ?? String(selectedArea || '');
  const area = typedNumber(text, props);
  /** The first digit takes the place of what is set. */
  const type = (key: string) => setTyped(typeKey(key === DELETE ? text : (typed ?? ''), key, props));
  return (
    <ModalCard
      visible={modalVisible}
      title={title}
      subtitle={`${subtitle}\n\n${text ? `${text} m²` : areaText()}`}
      canClose
      onBack={() => setVisibleFn(false)}
    >
      <NumPad decimal={decimal} inputFn={type} />
      <ModalOption
        title="Set"
        disabled={area === undefined}
        onPress={() => {
          if (area === undefined) return;
          setSelectAreaFn(area);
          setVisibleFn(false);
        }}
      />
    </ModalCard>
  );
}
