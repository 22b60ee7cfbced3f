/** Whether the whole text is a mail address, as typed: a blank behind it is a fault. */
export const validateEmail = (text: string) => /^[\w.%+-]+@[a-z\d.-]+\.[a-z]{2,}$/i.test(text);
