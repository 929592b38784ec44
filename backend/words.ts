/** Letters without their case and marks: "nguyen" finds Nguyễn. */
export const plain = (text: string) =>
  text.toLowerCase().replaceAll('đ', 'd').normalize('NFD').replaceAll(/\p{M}/gu, '');

/** Whether one of the texts holds what was typed, which is plain already. */
export const matches = (key: string, ...texts: string[]) => texts.some((text) => plain(text).includes(key));

/** For addresses: "Bếp Nhà Mình" becomes "bep-nha-minh". */
export const slugOf = (text: string) => plain(text).replaceAll(/[^a-z\d]+/g, '-');
