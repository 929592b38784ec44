import { Platform } from 'react-native';

/** Lines of three backticks up to the next such line, or to the end. */
const codeBlocks = /^```$(.*?)^```$|^```$(.*)/gms;

/** The keyboard of e-mail addresses changes no quotes and no capitals, which code would not survive. */
export function switchKeyboardForCodeBlocks(text: string, cursor: number) {
  if (Platform.OS !== 'ios') return 'default';
  const isInCode = [...text.matchAll(codeBlocks)].some(
    ({ index, 0: block }) => index <= cursor && cursor <= index + block.length + 1,
  );
  return isInCode ? 'email-address' : 'default';
}
