import { create } from 'zustand';

import type { Notice } from './push';

export interface ShownNotice extends Notice {
  id: string;
  /** Takes the notice away; with the name of a button when one was pressed. */
  close(action?: string): void;
}

/** Notifications that the app itself must show, the oldest first. Phones show theirs outside the app. */
export const useNotices = create<readonly ShownNotice[]>(() => []);
