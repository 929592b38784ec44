import type { Ref } from 'react';

export interface PageHandle {
  send: (message: { type: string; payload?: unknown }) => void;
  /** Takes the cursor out of the page. */
  blur: () => void;
}

export interface TalkingPageProps {
  ref?: Ref<PageHandle>;
  uri: string;
  title: string;
  /** Gets the page's texts, in their order. */
  onMessage: (text: string) => void;
}
