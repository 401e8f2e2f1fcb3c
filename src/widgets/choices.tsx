/** Cards that offer a short list to choose from. */
import { useLife } from '../theme/LifeTheme';
import { type CardProps, ModalCard, ModalOption } from './layers';

interface ModalChoiceProps<Value> extends CardProps {
  title: string;
  subtitle?: string;
  choices: readonly (readonly [title: string, value: Value])[];
  /** Gets the choice; the card stays until its owner hides it. */
  onChoose: (value: Value) => void;
}

export function ModalChoice<Value>({
  visible,
  setVisible,
  title,
  subtitle,
  choices,
  onChoose,
}: ModalChoiceProps<Value>) {
  const { constants } = useLife();
  const close = () => setVisible(false);
  return (
    <ModalCard visible={visible} title={title} subtitle={subtitle} onBack={close} onPressOutside={close}>
      {choices.map(([name, value]) => (
        <ModalOption key={name} title={name} color={constants.primaryTextColor} onPress={() => onChoose(value)} />
      ))}
    </ModalCard>
  );
}

export const ROOM_NAMES = ['Master', 'Bedroom', 'Living', 'Guest', 'Study', 'Office', 'Kitchen', 'Dining', 'Bathroom'];

interface ModalRoomNamesProps extends CardProps {
  /** "SSID" for Wi-Fi networks, else the kind of name: "Room". */
  nameType: string;
  /** The Wi-Fi networks. */
  extArr?: readonly string[];
  /** Gets the name; empty when the user wants to type one. */
  onPick: (name: string) => void;
}

/** Ready-made names; as many as the screen has room for. */
export function ModalRoomNames({ nameType, extArr = [], onPick, ...card }: ModalRoomNamesProps) {
  const { constants } = useLife();
  const isWifi = nameType === 'SSID';
  const room = constants.devHeight / (80 * constants.zoomfactor);
  const names = (isWifi ? extArr : ROOM_NAMES).filter((_, position) => position < room);
  return (
    <ModalChoice
      {...card}
      title={isWifi ? 'Wi-Fi' : `${nameType} Name`}
      subtitle={isWifi ? 'Choose a SSID or input manually' : 'Choose a name or input manually'}
      choices={[...names.map((name) => [name, name] as const), ['Other ...', '']]}
      onChoose={onPick}
    />
  );
}
