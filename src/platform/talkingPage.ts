import type { ReactElement, Ref } from 'react';

/** Draws what stands in place of a page that could not be loaded; phones only, as browsers don't tell. */
export type RenderFailed = (retry: () => void) => ReactElement;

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
  renderFailed: RenderFailed;
  onFailed?: () => void;
}
