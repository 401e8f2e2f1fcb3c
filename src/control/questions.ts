/** Questions to the user, in a box over the app. */
import { create } from 'zustand';

interface Options<Button extends string> {
  message?: string;
  /** May be left without an answer: by Escape, the back key or a press beside it. Always so when there is one button. */
  dismissable?: boolean;
  /** The button that can't be undone. */
  destructive?: Button;
  /** Aborted when there is nothing left to ask: the box goes by itself. */
  signal?: AbortSignal;
}

interface Question {
  title: string;
  buttons: readonly string[];
  options: Options<string>;
  answer: (button?: string) => void;
}

export const useQuestions = create<readonly Question[]>(() => []);

export function endQuestion(question: Question, button?: string): void {
  question.answer(button);
  useQuestions.setState((waiting) => waiting.filter((one) => one !== question), true);
}

const isSame = (a: Question) => (b: Question) => a.title === b.title && a.options.message === b.options.message;

/**
 * Asks in a box over the app, one question after the other. One that is asked again takes its own place: nobody presses
 * "OK" five times for five failed attempts. Resolves to the pressed button, or undefined when dismissed:
 * `if ((await ask('Delete room?', ['Delete', 'Cancel'], { destructive: 'Delete' })) === 'Delete') …`
 */
export function ask<const Button extends string>(
  title: string,
  buttons: readonly Button[] = ['OK' as Button],
  options: Options<NoInfer<Button>> = {},
): Promise<Button | undefined> {
  return new Promise((resolve) => {
    const answer = (button?: string) => resolve(button as Button | undefined);
    // The first button gets the focus: nobody who presses Enter at once should lose something by it.
    const [first, ...others] = buttons;
    const inOrder = first && first === options.destructive ? [...others, first] : buttons;
    const question = { title, buttons: inOrder, options: { dismissable: buttons.length === 1, ...options }, answer };
    const waiting = useQuestions.getState();
    const before = waiting.find(isSame(question));
    before?.answer();
    useQuestions.setState(
      before ? waiting.map((one) => (one === before ? question : one)) : [...waiting, question],
      true,
    );
    options.signal?.addEventListener('abort', () => endQuestion(question));
  });
}

/** Leaves all open questions without an answer. */
export function dropQuestions(): void {
  for (const question of useQuestions.getState()) endQuestion(question);
}

/** Whether the answer is "Yes": `if (await agrees('Light is Off', 'Would you like to turn the light on?')) …` */
export const agrees = async (title: string, message: string, otherwise = 'Cancel'): Promise<boolean> =>
  (await ask(title, ['Yes', otherwise], { message, dismissable: true })) === 'Yes';

/** Asks before what can't be undone: Enter pressed at once, or a second tap, does nothing. */
export const agreesToLose = async (title: string, message: string, otherwise = 'Cancel'): Promise<boolean> =>
  (await ask(title, ['Yes', otherwise], { message, dismissable: true, destructive: 'Yes' })) === 'Yes';

/** Whether people want it gone: `if (await agreesToDelete('Scene', 'Good Night')) …` */
export const agreesToDelete = (what: string, name: string): Promise<boolean> =>
  agreesToLose(`Delete ${what}`, `Are you sure to delete "${name}"?`);
