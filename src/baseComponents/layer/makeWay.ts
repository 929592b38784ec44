import { createListeners } from '../../utils/listeners';

const listeners = createListeners();

/** Closes each layer that is about the screen below it: who follows a link would still see it over the next one. */
export const makeWay = () => listeners.tell();
export const onMakeWay = listeners.add;
