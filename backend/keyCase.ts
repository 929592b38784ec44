// The two ways to write keys: most services speak snake_case, the routes know camelCase only.

export const snakeName = (name: string) => name.replace(/[A-Z]/g, (part) => `_${part.toLowerCase()}`);

const keys = /"[a-z]\w*":/g; // in JSON text nothing but a key stands before a colon
export const toCamel = (json: string) =>
  json.replace(keys, (key) => key.replace(/_[a-z0-9]/g, (part) => part.slice(1).toUpperCase()));
export const toSnake = (json: string) => json.replace(keys, snakeName);
