import { groupsApi } from '../../../api/groupsApi';
import type { CommunityId } from '../../../api/groupTypes';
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
import { useUploaderStore } from '../../../store/uploaderStore';

const initialState = {
  /** 1: the reason. 2: a narrower one. 3: the review. */
  step: 1,
  data: [] as ReportReasonRecord[],
  haveReasonsFailed: false,
  selectedStep1: null as ReportReasonRecord | null,
  selectedStep2: null as ReportReasonRecord | null,
  description: '',
  /** The reasons are loaded, or the report is sent. */
  loading: true,
  uploadImage: null as EvidenceImage | null,
};

type State = typeof initialState;
interface ReportCommunityStore extends State {
  actions: ReturnType<typeof reportActions>;
  reset: () => void;
}

function reportActions(set: Set<State>, get: Get<State>) {
  const put = putInto(set);
  const requests = latestRequest();
  const form = openings();
  const uploadImageReportCommunity = (file: OriginalImageRecord) => {
    put({ uploadImage: { file, loading: true } }, 'uploadImageReportCommunity');
    return uploadEvidence(file, AppConfig.reportCommunityImageMaxSize, (changes, step) => {
      const image = get().uploadImage;
      // Nothing is written for a picture that was taken away, or whose report is closed.
      if (image?.file.uploadKey !== file.uploadKey) return;
      put({ uploadImage: { ...image, ...changes } }, `uploadImageReportCommunity ${step}`);
    });
  };
  const resetUploadImage = () => {
    const { uploadImage } = get();
    if (uploadImage?.loading) useUploaderStore.getState().actions.cancel(uploadImage.file);
    put({ uploadImage: null }, 'resetUploadImage');
  };
  return {
    setDescription: (description: string) => put({ description }, 'setDescription'),
    /** Chooses a reason, and goes on to where it leads. */
    choose: (reason: ReportReasonRecord) => {
      if (get().step === 2) put({ step: 3, selectedStep2: reason }, 'setSelectedStep2');
      else
        put(
          { step: reason.children?.length ? 2 : 3, selectedStep1: reason, selectedStep2: null },
          'setSelectedStep1',
        );
    },
    /** One step back. Tells whether there was one. */
    goBack: () => {
      const { step, selectedStep2 } = get();
      if (step === 1) return false;
      if (selectedStep2) put({ step: 2, selectedStep2: null }, 'setStep');
      else put({ step: 1, ...(step === 3 && { selectedStep1: null }) }, 'setStep');
      return true;
    },

    getReasonsReportCommunity: () => {
      put({ loading: true, haveReasonsFailed: false }, 'getReasonsReportCommunity');
      return requests.send({
        hasTexts: true,
        ask: groupsApi.getReasonsReportCommunity,
        take: ({ data }) => {
          const all = listOf(data);
          const reasons = all.flatMap((reason) => [reason, ...(reason.children ?? [])]);
          const anew = (chosen: ReportReasonRecord | null) =>
            reasons.find(({ id }) => id === chosen?.id) ?? chosen;
          const { selectedStep1, selectedStep2 } = get();
          put(
            {
              loading: false,
              data: all,
              selectedStep1: anew(selectedStep1),
              selectedStep2: anew(selectedStep2),
            },
            'getReasonsReportCommunity Success',
          );
        },
        fail: (failure) => {
          put({ loading: false, haveReasonsFailed: true }, 'getReasonsReportCommunity Failed');
          showToastError(failure);
        },
      });
    },
    uploadImageReportCommunity,
    resetUploadImage,

    /** Resolves with whether the report was taken and its form is still open. What was written stays until then. */
    reportCommunity: async (communityId: CommunityId) => {
      const isOpen = form.current();
      const { description, selectedStep1, selectedStep2, uploadImage } = get();
      requests.drop();
      const report = {
        reason: (selectedStep2 ?? selectedStep1)?.id,
        evidence: uploadImage?.uploaded?.url || undefined,
        description,
      };
      put({ loading: true }, 'reportCommunity');
      const isTaken = await carryOut({
        ask: () => groupsApi.reportCommunity(communityId, report),
        name: `report ${communityId}`,
        settled: ['report.existed'],
      });
      if (!isOpen()) return false;
      put({ loading: false }, 'reportCommunity ended');
      return isTaken;
    },

    /** For a report about another community. What it returns takes up this one again. */
    layAside: () => {
      const held = formOf(get(), initialState);
      const { uploadImage } = held;
      return form.layAside(() => {
        put({ ...held, loading: false, haveReasonsFailed: !held.data.length }, 'takeUp');
        if (uploadImage?.loading) void uploadImageReportCommunity(uploadImage.file); // the other one has called it off
      });
    },

    close: () => {
      form.close();
      requests.drop();
      resetUploadImage();
      put(initialState, 'close');
    },
  };
}

const reportCommunityStore = (
  set: Set<ReportCommunityStore>,
  get: Get<ReportCommunityStore>,
): ReportCommunityStore => ({
  ...initialState,
  actions: reportActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** One report about a community, until it is sent. */
export const useReportCommunityStore = ofMember('reportCommunityStore', createStore(reportCommunityStore));
