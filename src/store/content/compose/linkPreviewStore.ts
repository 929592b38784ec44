import type { LinkPreview } from '../../../api/contentTypes';
import { groupsApi } from '../../../api/groupsApi';
import { getUrlFromText } from '../../../utils/getUrlFromText';
import { createStore, type Get, putInto, resetStore, type Set } from '../../createStore';
import { ofMember } from '../../ofMember';

/** A link, and what is known of the page behind it. */
export interface LinkPreviewEntry extends LinkPreview {
  isLoading?: boolean;
}

const initialState = {
  /** For the links of the text. The last one is shown. */
  lstLinkPreview: [] as LinkPreviewEntry[],
  /** Links whose preview was closed, as long as they stay in the text. */
  lstRemovedLinkPreview: [] as string[],
};
type State = typeof initialState;
interface LinkPreviewStore extends State {
  actions: ReturnType<typeof linkPreviewActions>;
  reset: () => void;
}

/** After the last change of the text. */
const pause = 250;
let timer: ReturnType<typeof setTimeout> | undefined;

const linkPreviewActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const updateLinkPreview = ({ lstLinkPreview = [], lstRemovedLinkPreview = [] }: Partial<State> = {}) =>
    put({ lstLinkPreview, lstRemovedLinkPreview }, 'updateLinkPreview');

  /** Follows the links of a text. The extra previews are those that were stored with it. */
  const handleLinkPreview = (text: string, extra: LinkPreviewEntry[] = []) => {
    const { lstLinkPreview: held, lstRemovedLinkPreview: closed } = get();
    const links = getUrlFromText(text);
    if (!links.length) {
      if (held.length || closed.length) updateLinkPreview();
      return;
    }
    const open = links.filter((url) => !closed.includes(url));
    const isStored = (url: string) => extra.some((preview) => preview.url === url);
    const fresh = open.filter((url) => !held.some((preview) => preview.url === url)).map((url) => ({ url }));
    const kept = [...held, ...fresh].filter(({ url }) => open.includes(url) && !isStored(url));
    const stillClosed = closed.filter((url) => links.includes(url));
    const isSame =
      !extra.length && kept.length === held.length && !fresh.length && stillClosed.length === closed.length;
    if (!isSame) {
      updateLinkPreview({ lstLinkPreview: [...kept, ...extra], lstRemovedLinkPreview: stillClosed });
    }
  };

  const updateEntry = (url: string, changes: Partial<LinkPreviewEntry>) =>
    put(
      {
        lstLinkPreview: get().lstLinkPreview.map((entry) =>
          entry.url === url ? { ...entry, ...changes } : entry,
        ),
      },
      'updateLinkPreview',
    );

  return {
    updateLinkPreview,
    handleLinkPreview,
    debounceHandleLinkPreview: (text: string) => {
      clearTimeout(timer);
      timer = setTimeout(() => handleLinkPreview(text), pause);
    },
    /** Closes the preview that is shown. */
    onCloseLinkPreview: () => {
      const { lstLinkPreview, lstRemovedLinkPreview } = get();
      const shown = lstLinkPreview.at(-1);
      if (!shown) return;
      updateLinkPreview({
        lstLinkPreview: lstLinkPreview.slice(0, -1),
        lstRemovedLinkPreview: [...lstRemovedLinkPreview, shown.url],
      });
    },
    loadLinkPreview: async (url: string) => {
      updateEntry(url, { isLoading: true });
      try {
        const { data } = await groupsApi.getLinkPreview(url);
        const { title, domain, image, description } = data ?? {};
        // A page may have nothing to tell; asking again changes nothing.
        const name = domain || (title || description ? undefined : url);
        updateEntry(url, { title, domain: name, image, description, isLoading: false });
      } catch {
        updateEntry(url, { domain: url, isLoading: false });
      }
    },
  };
};

const linkPreviewStore = (set: Set<LinkPreviewStore>, get: Get<LinkPreviewStore>): LinkPreviewStore => ({
  ...initialState,
  actions: linkPreviewActions(set as Set<State>, get),
  reset: () => {
    clearTimeout(timer);
    resetStore(initialState, set);
  },
});

export const useLinkPreviewStore = ofMember('linkPreviewStore', createStore(linkPreviewStore));
