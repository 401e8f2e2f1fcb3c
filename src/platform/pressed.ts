/** Says of a button whether it is on. React Native has no aria-pressed: screen readers on phones call it selected. */
export const pressedState = (isOn?: boolean): object => ({ 'aria-selected': isOn });
