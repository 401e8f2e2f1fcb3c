/** Whether what people type about an account will do. */

const EMAIL = /^[\w.-]+@([\w-]+\.)+[\w-]{2,32}$/;

export const isEmail = (text: string): boolean => EMAIL.test(text);

export const isSixDigits = (text: string): boolean => /^\d{6}$/.test(text);

type PasswordStrength = 0 | 1 | 2 | 3;

/** 0 nothing typed, 1 weak, 2 fair, 3 strong. A weak one is taken. */
export function howPasswordSafe(password: string): PasswordStrength {
  if (password === '') return 0;
  const kinds = [/[a-z]/, /[A-Z]/, /\d/].filter((kind) => kind.test(password)).length;
  if (password.length >= 8 && kinds === 3 && /[!@#$%^&*]/.test(password)) return 3;
  return password.length >= 7 && kinds >= 2 ? 2 : 1;
}
