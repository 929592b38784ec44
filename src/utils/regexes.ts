/** An address with a plain or quoted name, at a domain or at an IP address in brackets. */
export const emailRegex =
  /^(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")@(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[A-Za-z0-9-]+\.)+[A-Za-z]{2,})$/;

export const passwordRegex = /^(?=.*?[A-Z])(?=.*?[a-z])(?=.*?[0-9])(?=.*?[^\w\s]).{8,}$/;

export const codeRegex = /^[0-9]{1,6}$/;

// The lines of the list that a new password has to tick off.
export const limitCharacterRegex = /^.{8,20}$/;
export const uppercaseLetterRegex = /(?=.*?[A-Z])/;
export const lowercaseLetterRegex = /(?=.*?[a-z])/;
export const digitsRegex = /(?=.*?[0-9])/;
export const specialCharacterRegex = /(?=.*?[^\w])/;
/** The one that must not match. */
export const firstAndLastWhitespaceCharacterRegex = /^\s|\s$/;

export const fullNameRegex = /^[\p{L}\p{M}\s'’*-]+$/u;

export const userNameRegex = /^[a-z][a-z0-9.]*$/;

export const mentionRegex = /@(?![\s\u200b])(?!(?:[^]*\s){3})[^@[\]]{1,24}/g;

/** `@[kind:id:name]`, the three captured in this order. */
export const audienceRegex = /@\[([^:@]+):([^:@]+):([^@\]]+)]/;

export const linkRegex =
  /\b(?:(https?|ftp|file):\/\/|www\.|ftp\.)(?:\([-A-Z0-9+&@#/%=~_|$?!:,.]*\)|[-A-Z0-9+&@#/%=~_|$?!:,.])*(?:\([-A-Z0-9+&@#/%=~_|$?!:,.]*\)|[A-Z0-9+&@#/%=~_|$])/gi;

export const phoneNumberRegex = /^[0-9]+$/;

export const uuidRegex = /^[a-f0-9-]{36}$/i;
