import type { AudiencePermit } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { carryOutOn, tellIfGone } from '../../store/content/carryOutOn';
import { createStore, type Get, putInto, resetStore, type Set } from '../../store/createStore';
import { latestRequest } from '../../store/latestRequest';
import { ofMember } from '../../store/ofMember';

export interface HideableGroup extends AudiencePermit {
  isChecked?: boolean;
}

const initialState = {
  contentId: '',
  /** Everywhere the content stands. */
  allGroups: [] as AudiencePermit[],
  /** Where the member may hide it. */
  groupsCanHide: [] as HideableGroup[],
  isLoading: false,
  hasFailed: false,
};

interface Hiding {
  reasonType: string;
  groupIds: string[];
}

type State = typeof initialState;
interface HiddenContentStore extends State {
  actions: {
    getGroupPermitHideContents: (contentId: string) => Promise<void>;
    /** -1 stands for all groups. Where the content is hidden already, nothing changes. */
    checkOrUncheckGroup: (groupId: string | -1, isChecked: boolean) => void;
    /** Resolves with whether the service has hidden it. */
    hideContent: (hiding: Hiding) => Promise<boolean>;
  };
  reset: () => void;
}

export const isChosen = ({ isChecked, isHidden }: HideableGroup) => Boolean(isChecked) && !isHidden;

/** Whether no group of the member's own shows the content any more, once it is hidden in these. */
export const isHiddenEverywhere = (allGroups: AudiencePermit[], groupIds: string[]) =>
  allGroups.every(({ id, isJoined, isHidden }) => !isJoined || isHidden || groupIds.includes(id));

const hiddenContentStore = (
  set: Set<HiddenContentStore>,
  get: Get<HiddenContentStore>,
): HiddenContentStore => {
  const put = putInto(set);
  const requests = latestRequest();
  const change = (
    isMeant: (group: HideableGroup) => boolean,
    changes: Partial<HideableGroup>,
    label: string,
  ) =>
    put(
      {
        groupsCanHide: get().groupsCanHide.map((group) =>
          isMeant(group) ? { ...group, ...changes } : group,
        ),
      },
      label,
    );
  return {
    ...initialState,
    actions: {
      getGroupPermitHideContents: (contentId) => {
        put({ contentId, isLoading: true, hasFailed: false }, 'getGroupPermitHideContents');
        return requests.send({
          ask: () => streamApi.getAudiencesPermit(contentId),
          take: ({ data }) => {
            if (!data) throw new Error('The answer holds no groups.');
            const { groups: allGroups = [] } = data;
            const groupsCanHide = allGroups.filter(({ canHide }) => canHide);
            put({ allGroups, groupsCanHide, isLoading: false }, 'getGroupPermitHideContents success');
          },
          fail: (failure) => {
            put({ isLoading: false, hasFailed: true }, 'getGroupPermitHideContents failed');
            tellIfGone(contentId, failure);
          },
        });
      },
      checkOrUncheckGroup: (groupId, isChecked) =>
        change(
          ({ id, isHidden }) => !isHidden && (groupId === -1 || id === groupId),
          { isChecked },
          'checkOrUncheckGroup',
        ),
      hideContent: async ({ reasonType, groupIds }) => {
        const { contentId } = get();
        put({ isLoading: true }, 'hideContent');
        const isHidden = await carryOutOn(contentId, {
          ask: () => streamApi.hideContent(contentId, { reasonType, groupIds }),
          take: () => change(({ id }) => groupIds.includes(id), { isHidden: true }, 'hideContent success'),
        });
        put({ isLoading: false }, 'hideContent done');
        return isHidden;
      },
    },
    reset: () => {
      requests.drop();
      resetStore(initialState, set);
    },
  };
};

/** In which groups a content is being hidden, while the member chooses them and says why. */
export const useHiddenContent = ofMember('useHiddenContent', createStore(hiddenContentStore));
