/** As pressed.ts. */
export const pressedState = (isOn?: boolean): object => ({ 'aria-pressed': isOn });
