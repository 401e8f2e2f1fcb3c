interface KeyEvent {
  /** Only browsers send such events. */
  currentTarget: HTMLElement;
  nativeEvent: Pick<KeyboardEvent, 'key' | 'ctrlKey' | 'metaKey' | 'altKey'>;
  preventDefault: () => void;
}

type KeyAction = (from: HTMLElement) => void;

/** Props of a focusable element that answers keys: `onKeys({ ArrowUp: more, ' ': toggle })`. */
export function onKeys(actions: Readonly<Record<string, KeyAction | undefined>>): object {
  return {
    onKeyDown: (event: KeyEvent) => {
      const { key, ctrlKey, metaKey, altKey } = event.nativeEvent;
      const action = actions[key];
      if (!action || ctrlKey || metaKey || altKey) return; // with those the browser itself is meant
      event.preventDefault();
      action(event.currentTarget);
    },
  };
}

/** Moves the focus from one member of a choice to another: to the next one, or to the nearest in the next row. */
function focusNext(from: HTMLElement, way: 1 | -1, isDown: boolean) {
  const group = from.closest('[role="radiogroup"], [role="tablist"]');
  const alike = `[role="${from.getAttribute('role')}"]:not([aria-disabled="true"])`;
  const members = [...(group?.querySelectorAll<HTMLElement>(alike) ?? [])];
  if (!isDown) return members[members.indexOf(from) + way]?.focus();

  const here = from.getBoundingClientRect();
  const ahead = members
    .map((member) => ({ member, place: member.getBoundingClientRect() }))
    .map(({ member, place }) => ({
      member,
      rows: way * (place.top - here.top),
      aside: Math.abs(place.left - here.left),
    }))
    .filter(({ rows }) => rows > here.height / 2)
    .sort((a, b) => a.rows - b.rows || a.aside - b.aside);
  ahead[0]?.member.focus();
}

/** The arrow keys of tabs and of what one of several is chosen by. */
export const amongOthers: Readonly<Record<string, KeyAction>> = {
  ArrowLeft: (from) => focusNext(from, -1, false),
  ArrowRight: (from) => focusNext(from, 1, false),
  ArrowUp: (from) => focusNext(from, -1, true),
  ArrowDown: (from) => focusNext(from, 1, true),
};
