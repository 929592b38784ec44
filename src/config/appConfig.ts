import { getEnv } from './env';

const MiB = 1024 * 1024;

/** Sizes are in bytes, times in milliseconds. */
export const AppConfig = {
  defaultLanguage: 'en',
  recordsPerPage: 25,
  maxFileSize: { video: 300 * MiB, image: 25 * MiB },
  searchTriggerTime: 500,
  trackingSearchTriggerTime: 3000,
  defaultScreenOptions: { headerShown: false },
  postPhotoLimit: 10,
  /** A reaction of a new kind needs fewer kinds than this on its target. */
  limitReactionCount: 21,
  maxFiles: 25,
  maxFilesReportUser: 3,
  /** Of all files of one post together. */
  totalFileSize: 25 * MiB,
  fileUploadTimeout: 300_000,
  getStatusImageTimeout: 60_000,
  ekycCheckTimeout: 15_000,
  commentLimit: 10,
  limitPostContentLength: 400,
  shortPostContentLength: 400,
  articlePhotoMaxSize: 25 * MiB,
  seriesCoverMaxSize: 5 * MiB,
  userCoverImageMaxSize: 25 * MiB,
  userAvatarImageMaxSize: 25 * MiB,
  groupImageMaxSize: 25 * MiB,
  reportCommunityImageMaxSize: 25 * MiB,
  reportUserImageMaxSize: 25 * MiB,
  limitGroupAdvancedSettings: 20,
  maxDrafts: 50,
  /** E-mail addresses of the staff who may open the debug log in every environment. */
  get superUsers() {
    return (getEnv('SUPER_USERS') ?? '').split(/[\s,]+/).filter(Boolean);
  },
  tabBarHeight: 44,
  maxAudiencesSelected: 15,
};
