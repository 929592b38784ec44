import { chatApiConfig } from './chatApiConfig';
import { callsOf } from './endpoints';

/** All requests about the chat. They resolve with the whole body. */
export const chatApi = callsOf(chatApiConfig);
