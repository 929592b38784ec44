const nothing = {};

/** For the space beside the column of screens. On tablets there is nothing to hear. */
export const useBesideColumn = () => nothing;
