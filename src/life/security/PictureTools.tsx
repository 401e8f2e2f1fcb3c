/*
 * Offers recording and snapshots for a camera whose state the caller holds, so the buttons follow
 * the same playback as the picture beside them.
 */
import { ActionButton } from '../../frames/panels/ActionButton';
import { IconCamera, IconRecord } from '../../icons/life';
import type { useCamera } from '../../security/camera';

/** What can be kept of a camera's picture, live or recorded. */
export function PictureTools({ held }: { held: ReturnType<typeof useCamera> }) {
  // Both buttons need a playing picture. The record button is lit only if the picture also plays,
  // though its caption follows the recording flag alone.
  const { isPlaying, isRecording, waitsFor, record, snapshot } = held;
  return (
    <>
      <ActionButton
        label={isRecording ? 'Stop recording' : 'Record'}
        caption={isRecording ? 'Recording' : 'Record'}
        icon={<IconRecord />}
        on={isPlaying && isRecording}
        loading={waitsFor('record')}
        disabled={!isPlaying}
        onPress={record}
      />
      <ActionButton
        caption="Snapshot"
        icon={<IconCamera />}
        loading={waitsFor('snapshot')}
        disabled={!isPlaying}
        onPress={snapshot}
      />
    </>
  );
}
