interface KeyEvent {
  nativeEvent: { key: string };
  preventDefault: () => void;
}

/** Props of a focusable element that answers keys: `onKeys({ ArrowUp: more, ' ': toggle })`. */
export function onKeys(actions: Readonly<Record<string, (() => void) | undefined>>): object {
  return {
    onKeyDown: (event: KeyEvent) => {
      const action = actions[event.nativeEvent.key];
      if (!action) return;
      event.preventDefault();
      action();
    },
  };
}
