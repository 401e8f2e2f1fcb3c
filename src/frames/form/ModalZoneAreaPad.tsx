import { areaText } from '../../climate/zone';
import { useShownValue } from '../../control/shownValue';
import { type Limits, typedNumber, typeKey } from '../../values/typedNumber';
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
  const [typed, setTyped] = useShownValue(selectedArea ? String(selectedArea) : '', modalVisible);
  const area = typedNumber(typed, props);
  return (
    <ModalCard
      visible={modalVisible}
      title={title}
      subtitle={`${subtitle}\n\n${typed ? `${typed} m²` : areaText()}`}
      canClose
      onBack={() => setVisibleFn(false)}
    >
      <NumPad decimal={decimal} inputFn={(key) => setTyped(typeKey(typed, key, props))} />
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
