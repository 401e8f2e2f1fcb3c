/** Doors and locks of other makers: the hub only passes on what their own apps let it. */
import { settings } from '../control/settings';
import { openApp } from '../platform/links';
import { buildSettings } from '../platform/settings';
import { appCommand, vendorDoor, vendorLock } from '../protocol';

const IN_ITS_APP = 'info|Change settings in Centurion Garage Door App.';

export const vendorDoorSettings = settings(vendorDoor, {
  name: {
    value: (row) => vendorDoor.read(row).name,
    // The command finds the door by uid and DoorID, both read from the row. The second argument
    // tells which field of the row the command alters and to what, so it must carry the same Name
    // as the command.
    set({ row, change }, Name) {
      const { uid, DoorID } = vendorDoor.read(row);
      change(appCommand('renameCenturionGarageDoor', uid, { DoorID, Name }), {
        field: vendorDoor.at.name,
        value: Name,
      });
    },
  },
  about: {
    Category: 'Garage Door',
    Type: 'Centurion',
    // A flag that the row lacks reads like a false one: 'No' here, 'N/A' for the camera.
    Online: (row) => (vendorDoor.read(row).online ? 'Yes' : 'No'),
    Camera: (row) => (vendorDoor.read(row).hasCamera ? 'Yes' : 'N/A'),
  },
  sections: [
    {
      lines: [
        {
          kind: 'fact',
          title: 'Locked',
          says: (row) => (vendorDoor.read(row).locked ? 'Yes' : 'No'),
          async open({ tell }) {
            // Without the await the promise itself would count as true, and the hint would never
            // show when the app doesn't open.
            if (!(await openApp(buildSettings.doorVendorApp))) tell(IN_ITS_APP);
          },
        },
      ],
    },
  ],
  remove: {
    // Unlike renaming, this sends the Token of the row, too.
    command(row) {
      const { uid, Token, DoorID } = vendorDoor.read(row);
      return appCommand('unlinkCenturionGarageDoor', uid, { Token, DoorID });
    },
  },
});

export const vendorLockSettings = settings(vendorLock, {
  about: { Category: 'Door Lock', Type: 'Gainsborough' },
  remove: {
    // Only the uid goes out, nothing that picks out a single lock, hence the note.
    command: ([uid = '']) => appCommand('unlinkGainsborough', uid),
    note: 'All locks of this maker leave the hub.',
  },
});
