/** Faces that the cameras know. The phone's front camera takes a picture, of which its module makes a model. */

import { create } from 'zustand';
import { sendOrTell } from '../control/sendOrTell';
import type { Removal } from '../control/settings';
import { refresh, useRows } from '../data';
import { faceCamera } from '../native/cameras';
import { appCommand, face } from '../protocol';
import type { EventName, EventValue } from '../protocol/events';
import { faceKey } from '../protocol/keys';
import { reloadLists } from '../state/events';

import { attempt } from './camera';

type Outcome = 'saved' | 'failed' | 'noCamera';

interface Capture {
  /** Whose face is being taken; "" for nobody's. */
  name: string;
  end: (outcome: Outcome) => void;
}

const nobody: Capture = { name: '', end: () => {} };
export const useCapture = create<Capture>(() => nobody);

/** Faces to be stored when the module hands them over, each with its system: people may have gone on meanwhile. */
const expected = new Map<string, string>();

/** The module has forgotten it by then. */
const PATIENCE = 30_000;

/** Has the front camera take the face of somebody, for the cameras of a hub. One face at a time. */
export async function captureFace(uid: string, name: string): Promise<Outcome | undefined> {
  if (!name || useCapture.getState().name) return undefined;
  expected.set(name, uid);
  const outcome = new Promise<Outcome>((end) => {
    useCapture.setState({ name, end });
    void attempt(() => faceCamera.snapshot(uid, name)).then((isTaken) => isTaken || end('failed'));
  });
  const patience = setTimeout(() => end('failed'), PATIENCE);
  void outcome.then(() => {
    clearTimeout(patience);
    useCapture.setState(nobody);
  });
  return outcome;
}

const end = (outcome: Outcome) => useCapture.getState().end(outcome);

export const faceEvents: { readonly [N in EventName]?: (value: EventValue<N>) => unknown } = {
  async onSavingFace({ name, picture }) {
    const uid = expected.get(name);
    if (!uid || !picture) return;
    expected.delete(name);
    if (!(await sendOrTell(appCommand('saveFaceLog', uid, faceKey(name), picture)))) return;
    await refresh(['Faces', uid]);
    reloadLists();
  },
  onFaceModelUpdated({ MangFace }) {
    if (MangFace === 'Add') end('saved');
    if (MangFace === 'Failed') end('failed');
  },
  onFaceCameraNotReady: () => end('noCamera'),
};

/** The stored picture of a face, as an address; "" while there is none. */
export function useFaceImage({ uid, name }: { uid: string; name: string }): string {
  const { rows = [] } = useRows(['FaceImg', uid, name]);
  const image = rows[0]?.[2];
  return image ? `data:image/png;base64,${image}` : '';
}

export const faceRemoval: Removal = {
  title: 'Delete Face Profile',
  question: (row) => `Are you sure you want to delete ${face.read(row).name}'s face profile?`,
  command: (row) => appCommand('removeFaceModel', face.read(row).uid, face.read(row).name),
};
