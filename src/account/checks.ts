/** Whether what people type about an account will do. */

const EMAIL = /^[\w.-]+@([\w-]+\.)+[\w-]{2,32}$/;

export const isEmail = (text: string): boolean => EMAIL.test(text);

export const isSixDigits = (text: string): boolean => /^\d{6}$/.test(text);
