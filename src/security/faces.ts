/** Faces that the cameras know. The phone's front camera takes a picture, of which its module makes a model. */
import { useEffect, useState } from 'react';
import { create } from 'zustand';

import { load, send } from '../data';
import { faceCamera } from '../native/cameras';
import { appCommand, face, type Row } from '../protocol';
import type { EventName, EventValue } from '../protocol/events';
import { faceKey } from '../protocol/keys';

interface Capture {
  uid: string;
  name: string;
  state: 'none' | 'saving' | 'saved' | 'failed' | 'noCamera';
}

/** The capture that was asked for last. */
export const useCapture = create<Capture>(() => ({ uid: '', name: '', state: 'none' }));
const end = (state: Capture['state']) => useCapture.setState({ state });

/** Faces to be stored when the module hands them over, each with its system: people may have gone on meanwhile. */
const expected = new Map<string, string>();

export async function captureFace(uid: string, name: string): Promise<void> {
  if (!name || useCapture.getState().state === 'saving') return;
  expected.set(name, uid);
  useCapture.setState({ uid, name, state: 'saving' });
  try {
    await faceCamera.snapshot(uid, name);
  } catch {
    end('failed');
  }
}

export const faceEvents: { readonly [N in EventName]?: (value: EventValue<N>) => unknown } = {
  onSavingFace({ name, picture }) {
    const uid = expected.get(name);
    if (!uid || !picture) return;
    expected.delete(name);
    void send(appCommand('saveFaceLog', uid, faceKey(name), picture));
  },
  onFaceModelUpdated({ MangFace }) {
    if (MangFace === 'Add') end('saved');
    if (MangFace === 'Failed') end('failed');
  },
  onFaceCameraNotReady: () => end('noCamera'),
};

/** The stored picture of a face, as PNG in Base64; "" while there is none. */
export function useFaceImage(row: Row): string {
  const { uid, name } = face.read(row);
  const [image, setImage] = useState('');
  useEffect(() => {
    let isOver = false;
    void load(['FaceImg', uid, name]).then((rows) => {
      if (!isOver) setImage(rows?.[0]?.[2] ?? '');
    });
    return () => {
      isOver = true;
    };
  }, [uid, name]);
  return image;
}
