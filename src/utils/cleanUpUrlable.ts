import { latinise } from './latinise';

/** A text as the part of an address that tells what is there: "Hello, Việt" is "hello-viet". */
export const cleanUpUrlable = (text: string) =>
  latinise(text)
    .trim()
    .replaceAll('-', ' ')
    .replace(/[^\w\s]/g, '')
    .toLowerCase()
    .replace(/\s/g, '-')
    .replace(/-{2,}/, '-')
    .replace(/^-+|-+$/g, '');
