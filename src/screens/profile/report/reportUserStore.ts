import { groupsApi } from '../../../api/groupsApi';
import { sameMember } from '../../../api/memberSession';
import { userApi } from '../../../api/userApi';
import type { ReportReasonRecord } from '../../../api/userTypes';
import type { OriginalImageRecord } from '../../../components/Media/imagePicker';
import { type EvidenceImage, uploadEvidence } from '../../../components/Report/evidence';
import { AppConfig } from '../../../config/appConfig';
import { carryOut } from '../../../store/carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { listOf } from '../../../store/listOf';
import { showToastError } from '../../../store/modalStore';
import { ofMember } from '../../../store/ofMember';
import { formOf, openings } from '../../../store/openings';
import { block } from '../../../store/profile/blockingState';
import { showFailure } from '../../../store/showFailure';
import { useUploaderStore } from '../../../store/uploaderStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

const initialState = {
  /** 1: the reason. 2: the review. */
  step: 1,
  reasons: [] as ReportReasonRecord[],
  haveReasonsFailed: false,
  selectedReason: null as ReportReasonRecord | null,
  /** The reasons are loaded, or the report is sent. */
  loading: true,
  description: '',
  blockUser: false,
  /** The block has been made; a report that is sent again does not repeat it. */
  isBlocked: false,
  /** By their upload keys, in the order in which they were picked. */
  images: {} as Record<string, EvidenceImage>,
  imageIds: [] as string[],
};

type State = typeof initialState;
interface ReportUserStore extends State {
  actions: ReturnType<typeof reportActions>;
  reset: () => void;
}

function reportActions(set: Set<State>, get: Get<State>) {
  const put = putInto(set);
  const requests = latestRequest();
  const form = openings();
  /** Nothing is written for a picture that was taken away, or whose report is closed. */
  const putImage = (key: string, fields: Partial<EvidenceImage>, label: string) =>
    set((state) => {
      const image = state.images[key];
      if (image) Object.assign(image, fields);
    }, label);

  const upload = (file: OriginalImageRecord) =>
    uploadEvidence(file, AppConfig.reportUserImageMaxSize, (changes, step) =>
      putImage(file.uploadKey, changes, `uploadImageReportUser ${step}`),
    );

  return {
    setStep: (step: number) => put({ step }, 'setStep'),
    setBlockUser: () => put({ blockUser: !get().blockUser }, 'setBlockUser'),
    setSelectedReason: (selectedReason: ReportReasonRecord) => put({ selectedReason }, 'setSelectedReason'),
    setDescription: (description: string) => put({ description }, 'setDescription'),

    getMemberReportReasons: () => {
      put({ loading: true, haveReasonsFailed: false }, 'getMemberReportReasons Fetching');
      return requests.send({
        hasTexts: true,
        ask: groupsApi.getMemberReportReasons,
        take: ({ data }) => {
          const reasons = listOf(data);
          const { selectedReason: chosen } = get();
          const selectedReason = reasons.find(({ id }) => id === chosen?.id) ?? chosen;
          put({ loading: false, reasons, selectedReason }, 'getMemberReportReasons Success');
        },
        fail: (failure) => {
          put({ loading: false, haveReasonsFailed: true }, 'getMemberReportReasons Error');
          showToastError(failure);
        },
      });
    },

    addImage: (file: OriginalImageRecord) => {
      const key = file.uploadKey;
      set((state) => {
        state.images[key] = { file, loading: true };
        state.imageIds.push(key);
      }, 'addImage');
      return upload(file);
    },
    retryImage: upload,
    removeImage: (file: OriginalImageRecord) => {
      useUploaderStore.getState().actions.cancel(file);
      set((state) => {
        delete state.images[file.uploadKey];
        state.imageIds = state.imageIds.filter((key) => key !== file.uploadKey);
      }, 'removeImage');
    },

    /**
     * Blocks first where that was chosen, then reports. Resolves with whether the report was taken and its form
     * is still open: by then it may be about somebody else.
     */
    submit: async (userId: string, username?: string) => {
      const isSame = sameMember();
      const isOpen = form.current();
      const { blockUser, isBlocked, selectedReason, description, images, imageIds } = get();
      requests.drop();
      put({ loading: true }, 'submit');
      if (blockUser && !isBlocked) {
        try {
          await block(userId);
          if (isOpen()) put({ isBlocked: true }, 'blockUser Success');
        } catch (failure) {
          if (!isSame()) return false;
          if (isOpen()) put({ loading: false }, 'blockUser Error');
          showFailure(failure);
          return false;
        }
      }
      const report = {
        reason: selectedReason?.id,
        evidenceUrls: imageIds.flatMap((key) => images[key]?.uploaded?.url ?? []),
        description,
      };
      const isTaken = await carryOut({
        ask: () => userApi.reportUser(userId, report),
        name: `report ${userId}`,
        settled: ['report.existed'],
        take: () =>
          trackEvent({
            event: TrackingEvent.USER_REPORTED,
            properties: {
              reported_user_name: username,
              user_violation: selectedReason?.value,
              blocked: blockUser,
            },
          }),
      });
      if (!isOpen()) return false;
      put({ loading: false }, 'reportUser');
      return isTaken;
    },

    /** For a report about somebody else. What it returns takes up this one again. */
    layAside: () => {
      const held = formOf(get(), initialState);
      return form.layAside(() => {
        put({ ...held, loading: false, haveReasonsFailed: !held.reasons.length }, 'takeUp');
        for (const { file, loading } of Object.values(held.images)) {
          if (loading) void upload(file); // the other one has called it off
        }
      });
    },

    /** What is still on its way belongs to no report any more. */
    close: () => {
      form.close();
      requests.drop();
      for (const { file, loading } of Object.values(get().images)) {
        if (loading) useUploaderStore.getState().actions.cancel(file);
      }
      put(initialState, 'close');
    },
  };
}

const reportUserStore = (set: Set<ReportUserStore>, get: Get<ReportUserStore>): ReportUserStore => ({
  ...initialState,
  actions: reportActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** One report about another member, until it is sent. */
export const useReportUserStore = ofMember('reportUserStore', createStore(reportUserStore));
