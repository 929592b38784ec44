/*
 * Describes the requests to the user service, from profiles and settings to account deletion and
 * identity checks. Options shared by a provider are bound once to its method helpers, and an
 * endpoint adds its path, data and exceptions. Ids, usernames and email addresses pass through
 * `segment` before they become part of a path.
 */
import { AppConfig } from '../config/appConfig';
import { methodsOf, type Query, searched } from './endpoints';
import { segment } from './path';
import { apiProviders, apiVersionId } from './providers';
import type { RequestConfig } from './request';
import type {
  BlockedUserRecord,
  OnboardingStepRecord,
  PersonalSettings,
  UserProfileRecord,
  WorkExperienceRecord,
} from './userTypes';

const headers = { 'x-version-id': apiVersionId.user };
const { get, post, put, remove } = methodsOf(apiProviders.orveUser, { useRetry: true, headers });
/**
 * Identity checks have a provider of their own and do not get the version header bound above.
 */
const ekyc = methodsOf(apiProviders.orveUserEkyc, { useRetry: true });

/** What the user service answers to. */
export const userApiConfig = {
  // Profile, users and settings
  getUsers: (params: Query) => get('users', { params: searched(params) }),
  getUserProfile: (userId: string, params?: Query) =>
    get<UserProfileRecord>(`users/${segment(userId)}/profile`, { params }),
  editMyProfile: (data: object) => put<UserProfileRecord>('me/profile', { data }),
  getMyWorkExperience: () => get('users/work-experience'),
  // The three writes to work experience turn the shared retry off, so a failed one is not sent
  // again on its own.
  addWorkExperience: (data: object) => post('users/work-experience', { data, useRetry: false }),
  editWorkExperience: (id: string, data: object) =>
    put(`users/work-experience/${segment(id)}`, { data, useRetry: false }),
  // The answer may hold no list, so callers must allow for undefined before they replace what they
  // show.
  deleteWorkExperience: (id: string) =>
    remove<WorkExperienceRecord[] | undefined>(`users/work-experience/${segment(id)}`, { useRetry: false }),
  getWorkExperience: (userId: string) =>
    get<WorkExperienceRecord[]>(`users/${segment(userId)}/work-experience`),
  getListBlockingUsers: () => get<BlockedUserRecord[]>('me/blockings'),
  getListRelationship: () => get<string[]>('me/blocking-relationships'),
  blockUser: (userId: string) => post(`users/${segment(userId)}/block`),
  unblockUser: (userId: string) => post(`users/${segment(userId)}/unblock`),
  // An empty `key` is left out altogether, because the transport drops only null and undefined and
  // would send `key=`. With `{ key: '', limit: 5 }` the query is `limit=5`; with `key: 'an'` it is
  // `limit=5&key=an`.
  getSearchMentionAudiences: ({ key, ...params }: Query) =>
    get('users/mentionable', { params: key ? { ...params, key } : params }),
  getPersonalPrivacySettings: () => get<PersonalSettings>('me/setting'),
  editPersonalInfoSettings: (data: object) => put('me/setting', { data }),
  reportUser: (userId: string, data: object) => post(`users/${segment(userId)}/reports`, { data }),

  // Account deletion, onboarding, profiles, referral and NFT links
  initiateAccountDeletion: () => post('me/deletion-schedule'),
  // Confirming and cancelling both address the schedule that `initiateAccountDeletion` posts; only
  // confirming carries data.
  confirmAccountDeletion: (data: object) => put('me/deletion-schedule/confirm', { data }),
  cancelAccountDeletion: () => put('me/deletion-schedule/cancel'),
  getStepOnboarding: () => get<OnboardingStepRecord>('me/onboarding'),
  updateStepOnboarding: (data: object) => put('me/onboarding', { data }),
  createProfile: (data: object) => post<Partial<UserProfileRecord>>('profiles', { data }),
  checkUsernameExist: (username: string) =>
    get<boolean>(`public/users/${segment(username)}/check-username-exists`),
  getProfiles: () => get<UserProfileRecord[]>('profiles'),
  getUserNFTsLinked: (username: string) =>
    get<{ ownershipNftEntityAlias: string }[]>(`users/ownership-nfts/linked/${segment(username)}`),
  postLinkOwnershipNFTs: (data: object) => post('me/ownership-nfts/link', { data }),
  // `group` is optional, so an answer without one is a normal case to handle.
  getMeReferrer: () =>
    get<{ group?: { id: string; communityId: string; isCommunity: boolean } }>('me/referrer'),
  checkEmailExist: (email: string) => get<boolean>(`public/validate-email/${segment(email)}`),

  // Identity verification
  ekycCheckEligibility: () => get('me/ekyc/check-eligibility'),
  // The token travels as a header of this one request, apart from the data, and the caller has to
  // pass it again for `ekycFaceCheck`.
  ekycIDCheck: (data: object, securityToken: string) =>
    ekyc.post('id-check', {
      data,
      headers: { 'x-security-token': securityToken },
      timeout: AppConfig.ekycCheckTimeout,
    }),
  ekycFaceCheck: (data: object, securityToken: string) =>
    ekyc.post('face-check', {
      data,
      headers: { 'x-security-token': securityToken },
      timeout: AppConfig.ekycCheckTimeout,
    }),
  // Written out in full because it goes to a third provider as a form. The image id is a form
  // field here, not part of the path, and with no timeout given the default of 10000 milliseconds
  // applies.
  uploadEkycImage: (
    imageId: string,
    file: { uri: string; name: string; type: string } | Blob,
  ): RequestConfig => {
    const form = new FormData();
    form.append('image_id', imageId);
    // React Native's `FormData` accepts an object with `uri`, `name` and `type` as a file, which
    // the cast hides from the compiler. A browser needs a real `Blob`: it would turn such an
    // object into the text "[object Object]".
    form.append('image', file as Blob);
    return {
      provider: apiProviders.orveEkycImageUpload,
      method: 'post',
      url: `${apiProviders.orveEkycImageUpload.url}upload`,
      data: form,
      headers: { 'Content-Type': 'multipart/form-data' },
      useRetry: true,
    };
  },
};
