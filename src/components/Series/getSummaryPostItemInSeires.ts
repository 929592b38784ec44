/** A post of a series without its title, which stands above it. */
export const getSummaryPostItemInSeires = (text = '', title = '') => text.replace(title, () => '').trim();
