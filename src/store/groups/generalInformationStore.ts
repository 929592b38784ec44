import { groupsApi } from '../../api/groupsApi';
import type { GroupId, PrivacyPreviewRecord } from '../../api/groupTypes';
import { createStore, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { showToastError } from '../modalStore';

const initialState = {
  /** Of one group at a time: the privacies that it may have, and what each means. */
  previewPrivacy: {} as Record<GroupId, PrivacyPreviewRecord>,
  /** Pictures that are being changed, by `pictureKey`. */
  savingPictures: {} as Record<string, boolean>,
};

/** A group's avatar or cover. */
export const pictureKey = (groupId: GroupId, fieldName: string) => `${groupId} ${fieldName}`;

interface GeneralInformationStore extends Pick<typeof initialState, 'previewPrivacy' | 'savingPictures'> {
  actions: {
    getPreviewPrivacy: (groupId: GroupId) => Promise<void>;
    clearPreviewPrivacy: (groupId: GroupId) => void;
    setSavingPicture: (key: string, isSaving: boolean) => void;
  };
  reset: () => void;
}

const generalInformationStore = (set: Set<GeneralInformationStore>): GeneralInformationStore => {
  const { send, drop } = latestRequest();
  return {
    ...initialState,
    actions: {
      getPreviewPrivacy: (groupId) =>
        send({
          key: groupId,
          ask: () => groupsApi.getPreviewPrivacy(groupId),
          take: ({ data }) =>
            set((state) => {
              state.previewPrivacy[groupId] = data;
            }, 'getPreviewPrivacy'),
          fail: showToastError,
        }),
      clearPreviewPrivacy: (groupId) => {
        drop(groupId);
        set((state) => {
          delete state.previewPrivacy[groupId];
        }, 'clearPreviewPrivacy');
      },
      setSavingPicture: (key, isSaving) =>
        set((state) => {
          state.savingPictures[key] = isSaving;
        }, 'setSavingPicture'),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** What a community or group says of itself. */
export const useGeneralInformation = ofMember(
  'generalInformationStore',
  createStore(generalInformationStore),
);
