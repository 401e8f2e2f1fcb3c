import { LOCATION_NEEDED } from '../../control/infoMessage';
import { usePanel } from '../../control/panel';
import { usePinDev } from '../../data';
import { hubAt } from '../../devices/hub';
import { useRoom } from '../../devices/useRoom';
import { LineFrame, ValueText } from '../../frames/form/LineFrame';
import { lookOf } from '../../looks';
import { component, START_SITE } from '../../protocol';
import { about, useLifeNavigation } from '../../state/navigation';
import { useSiteOf } from '../../state/site';
import { RichSwitch } from '../../widgets/RichSwitch';

/** Where a component stands: its room, and whether it is pinned to the home. */
export function PlaceLines({ canBePinned }: { canBePinned: boolean }) {
  const { reported, tell } = usePanel();
  const room = useRoom();
  const siteid = useSiteOf(reported);
  const [pinned, togglePinToHome] = usePinDev(siteid, reported);
  const title = 'Pin to home screen';
  const hasTile = !!lookOf(reported)?.Tile;
  // Rooms and pins are an account's.
  if (siteid === START_SITE) return null;
  return (
    <>
      <LineFrame title="Room" says={room.name} onPress={room.choose}>
        <ValueText text={room.name} waits={room.waits} />
      </LineFrame>
      {canBePinned && hasTile && (
        <LineFrame title={title}>
          {pinned !== undefined && (
            <RichSwitch
              label={title}
              value={pinned}
              onChange={(undo) =>
                togglePinToHome(() => {
                  undo();
                  tell(LOCATION_NEEDED);
                })
              }
            />
          )}
        </LineFrame>
      )}
    </>
  );
}

/** Leads to the hub that the component hangs on. */
export function HubLine() {
  const { push } = useLifeNavigation();
  const { row } = usePanel();
  const siteid = useSiteOf(row);
  const { uid } = component.read(row);
  return <LineFrame title="Hub" onPress={() => push('LifeComponent', about(hubAt(uid, siteid)))} />;
}
