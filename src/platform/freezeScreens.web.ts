/** The navigators do it themselves here: see `Hidden`. */
export const freezeScreens = () => {};
