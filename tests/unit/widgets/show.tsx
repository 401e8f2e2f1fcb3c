import { act, fireEvent, render, screen } from '@testing-library/react';
import { type ReactNode, useEffect } from 'react';

import { dismissMessage } from '../../../src/control/infoMessage';
import { forgetFailures } from '../../../src/data';
import { LifeThemeProvider } from '../../../src/theme/LifeTheme';
import { AlertHost } from '../../../src/widgets/root/AlertHost';
import { Messages } from '../../../src/widgets/root/Messages';

export const phone = { width: 390, height: 844 };
export const wall = { width: 1280, height: 800 };

/** The page has no size of its own in a test. */
export function resizeWindow({ width, height } = { width: 0, height: 0 }) {
  Object.defineProperties(document.documentElement, {
    clientWidth: { configurable: true, value: width },
    clientHeight: { configurable: true, value: height },
  });
  window.dispatchEvent(new Event('resize'));
}

function Root({ children }: { children: ReactNode }) {
  useEffect(
    () => () => {
      forgetFailures();
      dismissMessage();
    },
    [],
  );
  return (
    <LifeThemeProvider>
      {children}
      <Messages />
      <AlertHost seenAfter={0} />
    </LifeThemeProvider>
  );
}

export const show = (element: ReactNode) => render(element, { wrapper: Root });

/** Finds a button by its name, also where that goes on with how it is: "Power" for "Power, On". */
export const pressable = (name: string, role = 'button') =>
  screen.queryByRole(role, { name }) ?? screen.getByRole(role, { name: (said) => said.startsWith(`${name}, `) });
export const press = (name: string, role = 'button') => fireEvent.click(pressable(name, role));
export const pressEscape = () => fireEvent.keyUp(document, { key: 'Escape' });

/** Layers take keys once they have faded in, and go once they have faded out. */
export function endFading() {
  for (const dialog of document.querySelectorAll('[aria-modal]')) {
    for (let layer: Element | null = dialog; layer; layer = layer.parentElement) fireEvent.animationEnd(layer);
  }
}

/** Lets promises and effects run that wait for no time to pass. */
export const settle = () => act(async () => {});
