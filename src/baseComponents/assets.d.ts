/** What the bundler gives for a picture: a number on phones, an address in browsers. */
declare module '*.png' {
  const source: number | { uri: string; width: number; height: number };
  export default source;
}

declare module '*.webp' {
  const source: number | { uri: string; width: number; height: number };
  export default source;
}

declare module '*.gif' {
  const source: number | { uri: string; width: number; height: number };
  export default source;
}
