/*
 * Offers the account's locations as a radio list in a card, with a way to the settings at its end.
 * The list and the tick come from the app's state; a choice is only reported to the owner, which
 * changes the site.
 */
import { Text, View } from 'react-native';

import { IconTick } from '../icons/life';
import { isLocation, type Row, site, siteIdOf } from '../protocol';
import { useApp } from '../state/app';
import { useLife } from '../theme/LifeTheme';
import { type CardProps, ModalCard, ModalOption } from '../widgets/layers';
import { Touch } from '../widgets/Touch';

interface Props extends CardProps {
  /**
   * Called for the selected location too, since its row stays pressable; the owner has to cope
   * with that.
   */
  onChangeSite: (siteid: string) => void;
  onSettings: () => void;
}

/** The installer's own site has a switch of its own in the menu. */
function isOffered(row: Row): boolean {
  const { name, systems } = site.read(row);
  // A nameless row is left out even if it is a location. Another kind of row needs at least one
  // system: "Garage" with two systems is offered, with none it isn't.
  return name !== '' && (isLocation(row) || (name !== 'Installer' && systems.length > 0));
}

/** Chooses another of the account's locations. Its owner closes it after a choice. */
export function ModalSites({ visible, setVisible, onChangeSite, onSettings }: Props) {
  const { styles } = useLife();
  const sitelist = useApp((app) => app.sitelist);
  const selected = useApp((app) => app.selectedsiteid);
  const sites = sitelist.filter(isOffered);
  // Used for going back and for a press outside, which leave the selection alone.
  const close = () => setVisible(false);

  return (
    <ModalCard visible={visible} title="Select Location" onBack={close} onPressOutside={close}>
      {sites.map((row) => {
        const id = siteIdOf(row);
        const { name } = site.read(row);
        return (
          <View key={id}>
            <View style={styles.modal_line} />
            <Touch
              role="radio"
              label={name}
              aria-checked={id === selected}
              onPress={() => onChangeSite(id)}
              style={[styles.modal_option, styles.row, { justifyContent: 'space-between' }]}
            >
              <Text style={styles.strong}>{name}</Text>
              {id === selected && <IconTick style={styles.icon_small} />}
            </Touch>
          </View>
        );
      })}
      <ModalOption title="Settings" onPress={onSettings} />
    </ModalCard>
  );
}
