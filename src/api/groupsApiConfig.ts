/*
 * Describes requests to the group service without sending them: an entry turns its arguments into
 * a method, a path and, where needed, query values or a body, and `callsOf` makes sending
 * functions of the table. Ids and codes within a path go through `segment`, while those in a query
 * or body are handed over as they are. The answer types are declared by hand and nothing here
 * checks them against what arrives; an entry without one answers with `unknown`. Some searches
 * drop a blank key by way of `searched`, others pass their query on unchanged.
 */
import { AppConfig } from '../config/appConfig';
import { getSystemLanguage } from '../platform/systemLanguage';
import type { AudienceEntry, LinkPreview } from './contentTypes';
import { methodsOf, type Query, searched } from './endpoints';
import type {
  CityRecord,
  CommunityInfosRecord,
  CommunityLanguageRecord,
  CommunityRecord,
  CountryRecord,
  GroupDetailRecord,
  GroupHistoryEntry,
  GroupJoinStatus,
  GroupRecord,
  GroupTreeNode,
  MembershipSettingsRecord,
  PermissionMapRecord,
  PrivacyImpactRecord,
  PrivacyPreviewRecord,
  SpokenLanguageRecord,
} from './groupTypes';
import type {
  InvitationRecord,
  JoinableUserRecord,
  JoinRequestRecord,
  MemberSectionsRecord,
} from './membershipTypes';
import { segment } from './path';
import { apiProviders, apiVersionId } from './providers';
import type { ReportReasonRecord } from './userTypes';

/**
 * Has a name of its own because `extra` in `methodsOf` replaces the default headers as a whole. An
 * entry that adds a header has to spread these in again.
 */
const headers = { 'x-version-id': apiVersionId.group };
/**
 * These defaults hold for posts and deletes as well as reads, so `useRetry` is set on requests
 * that change something too, unless an entry overrides it in its `extra`.
 */
const { get, post, put, remove } = methodsOf(apiProviders.orve, { useRetry: true, headers });

/** What the group service answers to. A community's membership goes by the id of its root group. */
export const groupsApiConfig = {
  // Permissions, schemes and the group structure
  getMyPermissions: () => get<PermissionMapRecord>('me/permissions'),
  getCommunityCUDTagPermission: (communityId: string) =>
    get<boolean>(`me/permissions/can-cud-tags/community/${segment(communityId)}`),
  getPermissionCategories: (scope: string) => get('permissions/categories', { params: { scope } }),
  getSystemScheme: () => get('system-scheme'),
  getSchemes: (communityId: string) => get(`communities/${segment(communityId)}/schemes`),
  // The singular `scheme` is the one general scheme of a community. Reading, creating, updating
  // and deleting it share this path and differ by method alone, whereas group schemes have ids
  // under `group-schemes`.
  getGeneralScheme: (communityId: string) => get(`communities/${segment(communityId)}/scheme`),
  createGeneralScheme: (communityId: string, scheme: object) =>
    post(`communities/${segment(communityId)}/scheme`, { data: scheme }),
  updateGeneralScheme: (communityId: string, scheme: object) =>
    put(`communities/${segment(communityId)}/scheme`, { data: scheme }),
  deleteGeneralScheme: (communityId: string) => remove(`communities/${segment(communityId)}/scheme`),
  getGroupScheme: (communityId: string, schemeId: string) =>
    get(`communities/${segment(communityId)}/group-schemes/${segment(schemeId)}`),
  updateGroupScheme: (communityId: string, schemeId: string, scheme: object) =>
    put(`communities/${segment(communityId)}/group-schemes/${segment(schemeId)}`, { data: scheme }),
  getGroupSchemeAssignments: (communityId: string) =>
    get(`communities/${segment(communityId)}/group-scheme-assignments`),
  // The outer `data` is the request's body and the inner one a field within it: for `[a]` the body
  // is `{ data: [a] }`, not the bare list.
  assignSchemesToGroups: (communityId: string, data: unknown) =>
    put(`communities/${segment(communityId)}/group-scheme-assignments`, { data: { data } }),
  getCommunityGroupsTree: (communityId: string) => get(`communities/${segment(communityId)}/group-structure`),
  // An empty `key` leaves out the params altogether. Unlike in `searched`, blanks alone count as a
  // key here and are sent.
  getCommunityStructureMoveTargets: (communityId: string, groupId: string, key?: string) =>
    get(`communities/${segment(communityId)}/group-structure/move-targets/${segment(groupId)}`, {
      params: key ? { key } : undefined,
    }),
  // `status` may rightly be false, which is why the guard in `groupsApi` checks just the two ids
  // before it.
  putGroupStructureCollapseStatus: (communityId: string, groupId: string, status: boolean) =>
    put(`communities/${segment(communityId)}/group-structure/collapse/${segment(groupId)}`, {
      data: { status },
    }),

  // Group and community detail, settings and editing
  getGroupDetail: (groupId: string) =>
    get<GroupDetailRecord>(`groups/${segment(groupId)}`, { params: { previewMembers: true } }),
  // `changes` is the body itself, so whichever fields the caller puts in it are sent, with no
  // filter here.
  editGroupDetail: (groupId: string, changes: object) =>
    put<GroupDetailRecord>(`groups/${segment(groupId)}`, { data: changes }),
  getCommunityDetail: (communityId: string) =>
    get<CommunityRecord>(`communities/${segment(communityId)}`, { params: { previewMembers: true } }),
  getCommunityInfos: (communityId: string) =>
    get<CommunityInfosRecord>(`communities/${segment(communityId)}/infos`),
  getCommunityConfig: () => get('communities/configs'),
  // The same method and path as `editGroupDetail`, with the languages as the only field. It takes
  // a group id, although the languages are a community's; a `CommunityId` doesn't fit here.
  updateCommunityLanguages: (groupId: string, languages: string[]) =>
    put(`groups/${segment(groupId)}`, { data: { languages } }),
  getPreviewPrivacy: (groupId: string, query?: Query) =>
    get<PrivacyPreviewRecord>(`groups/${segment(groupId)}/privacy/preview`, { params: query }),
  // Takes a single object, as do `updateGroupJoinSetting` and `previewSettings`, so the arguments
  // go by name and not by place. The answer tells what the change would do to the groups around.
  previewPrivacyBeforeSave: ({ groupId, data }: { groupId: string; data: object }) =>
    put<PrivacyImpactRecord>(`groups/${segment(groupId)}/profile/preview`, { data: { ...data } }),
  getSettings: (groupId: string) => get<MembershipSettingsRecord>(`groups/${segment(groupId)}/settings`),
  updateGroupJoinSetting: ({ groupId, settings }: { groupId: string; settings: object }) =>
    put<MembershipSettingsRecord>(`groups/${segment(groupId)}/settings`, { data: settings }),
  // Takes the same settings as `updateGroupJoinSetting`, but posts them to the preview path and
  // answers with the inner groups concerned. That list may be absent, so callers need a fallback.
  previewSettings: ({ groupId, settings }: { groupId: string; settings: object }) =>
    post<{ affectedInnerGroups?: GroupRecord[] }>(`groups/${segment(groupId)}/settings/preview`, {
      data: settings,
    }),
  getGroupTerms: (groupId: string) => get(`groups/${segment(groupId)}/terms`),
  getMembershipQuestions: (groupId: string) => get(`groups/${segment(groupId)}/membership-questions`),
  getGroupHistory: (groupId: string, query: Query) =>
    get<GroupHistoryEntry[]>(`groups/${segment(groupId)}/history`, { params: query }),
  completeSetups: (communityId: string) => post(`communities/${segment(communityId)}/complete-setups`),
  // Linking and unlinking share one path and carry no body; the method alone tells them apart.
  linkNFT: (communityId: string) => post(`communities/${segment(communityId)}/nft-linking`),
  unlinkNFT: (communityId: string) => remove(`communities/${segment(communityId)}/nft-linking`),
  createCommunity: (community: object) => post<CommunityRecord>('communities', { data: community }),
  // `communityId` is used twice: it forms the path and, because the whole `group` is sent, also
  // stays in the body.
  createInnerGroup: (group: { communityId: string; [field: string]: unknown }) =>
    post<GroupRecord>(`communities/${segment(group.communityId)}/groups`, { data: group }),

  // Joining, leaving, chat and referral codes
  joinGroup: (groupId: string, join: object) =>
    post<{ joinStatus?: GroupJoinStatus }>(`groups/${segment(groupId)}/join`, { data: join }),
  cancelJoinGroup: (groupId: string) =>
    put<{ joinStatus?: GroupJoinStatus }>(`groups/${segment(groupId)}/cancel-joining-request`),
  leaveGroup: (groupId: string) => post(`groups/${segment(groupId)}/leave`),
  // The same request as `joinGroup`, as cancelling and leaving are the same as their group
  // counterparts. The three differ from those in the id they expect: `groupId` of a
  // `CommunityRecord`, not its `id`.
  joinCommunity: (rootGroupId: string, join: object) =>
    post<{ joinStatus?: GroupJoinStatus }>(`groups/${segment(rootGroupId)}/join`, { data: join }),
  cancelJoinCommunity: (rootGroupId: string) =>
    put<{ joinStatus?: GroupJoinStatus }>(`groups/${segment(rootGroupId)}/cancel-joining-request`),
  leaveCommunity: (rootGroupId: string) => post(`groups/${segment(rootGroupId)}/leave`),
  getPreviewJoinableGroup: (groupId: string) =>
    get<GroupTreeNode>(`groups/${segment(groupId)}/joinable-outer-groups`),
  getUserInnerGroups: (groupId: string, userId: string) =>
    get<{ innerGroups?: { id: string; name: string }[] }>(`groups/${segment(groupId)}/inner-groups`, {
      params: { userId },
    }),
  joinChat: (groupId: string) => post(`groups/${segment(groupId)}/join-chat`),
  joinChatPreview: (groupId: string) =>
    post<{ isChatMember?: boolean }>(`groups/${segment(groupId)}/join-chat/preview`),
  validateReferralCode: (code: string) => get(`public/referrals/${segment(code)}`),
  // The path without `public/` is the one that `joinComOrGroupByRefCode` builds on: this reads
  // `referrals/<code>`, and joining posts to `/join` below it.
  validateReferralCodeByLogged: (code: string) => get(`referrals/${segment(code)}`),
  joinComOrGroupByRefCode: (code: string) => post(`referrals/${segment(code)}/join`),

  // Members, admins and join requests
  getGroupMembers: (groupId: string, query: Query) =>
    get<MemberSectionsRecord>(`groups/${segment(groupId)}/users`, { params: searched(query) }),
  // A blank key is dropped and the rest kept: `{ key: ' ', offset: 0 }` is sent as `{ offset: 0
  // }`. A key with other characters goes untrimmed, so `' an'` keeps its blank.
  getJoinableUsers: (groupId: string, query: Query) =>
    get<JoinableUserRecord[]>(`groups/${segment(groupId)}/joinable-users`, { params: searched(query) }),
  getUsers: (query: Query) => get('users', { params: searched(query) }),
  removeGroupMembers: (groupId: string, userIds: string[]) =>
    put(`groups/${segment(groupId)}/users/remove`, { data: { userIds } }),
  setGroupAdmin: (groupId: string, userId: string) =>
    put(`groups/${segment(groupId)}/assign-admin`, { data: { userId } }),
  removeGroupAdmin: (groupId: string, userId: string) =>
    put(`groups/${segment(groupId)}/revoke-admin`, { data: { userId } }),
  // `sort` stands after the spread, so a caller's own `sort` has no effect and the latest update
  // comes first. Requests are listed under `join-requests` but answered under `joining-requests`.
  getGroupMemberRequests: (groupId: string, query: Query) =>
    get<JoinRequestRecord[]>(`groups/${segment(groupId)}/join-requests`, {
      params: { ...searched(query), sort: 'updated_at:desc' },
    }),
  approveSingleGroupMemberRequest: (groupId: string, requestId: string) =>
    put(`groups/${segment(groupId)}/joining-requests/${segment(requestId)}/approve`),
  // Without a request id the path speaks for all requests of the group; the single version differs
  // by that one segment.
  approveAllGroupMemberRequests: (groupId: string) =>
    put(`groups/${segment(groupId)}/joining-requests/approve`),
  declineSingleGroupMemberRequest: (groupId: string, requestId: string) =>
    put(`groups/${segment(groupId)}/joining-requests/${segment(requestId)}/decline`),
  declineAllGroupMemberRequests: (groupId: string) =>
    put(`groups/${segment(groupId)}/joining-requests/decline`),

  // The user's own lists, pins and searches among joined communities
  getJoinedCommunities: (query: Query) => get<CommunityRecord[]>('me/communities', { params: query }),
  // The same path as `getJoinedCommunities`, which would send a blank key along.
  searchJoinedCommunitiesOnly: (query: Query) =>
    get<CommunityRecord[]>('me/communities', { params: searched(query) }),
  searchJoinedCommunities: (query: Query) => get('me/search/groups', { params: searched(query) }),
  // Picks three fields, so others in the query are lost. Because of `||`, a limit of 0 also
  // becomes the default: `{ key: 'a', limit: 0 }` asks for offset 0 and `AppConfig.recordsPerPage`
  // records. The key isn't checked for blanks.
  getAllGroupJoinedSearch: ({ key, offset, limit }: Query) =>
    get<AudienceEntry[]>('me/search/groups', {
      params: { key, offset: offset || 0, limit: limit || AppConfig.recordsPerPage },
    }),
  getCommunityGroups: (communityId: string, query: Query) =>
    get<GroupTreeNode[]>(`me/communities/${segment(communityId)}/groups`, { params: searched(query) }),
  getJoinedAllGroups: (query: Query) => get<GroupRecord[]>('me/groups', { params: query }),
  getManagedGroups: (query: Query) => get<GroupRecord[]>('me/groups/manage', { params: query }),
  getManagedCommunities: (query: Query) => get<CommunityRecord[]>('me/communities/manage', { params: query }),
  // The list comes inside an object, under an `owned` that may be absent, while
  // `getManagedCommunities` answers with the list itself.
  getOwnedCommunities: (query: Query) =>
    get<{ owned?: CommunityRecord[] }>('manage/communities', { params: query }),
  getPinsCommunity: () => get<CommunityRecord[]>('me/communities/pins'),
  pinCommunity: (communityId: string) => put(`me/communities/${segment(communityId)}/pin`),
  unpinCommunity: (communityId: string) => put(`me/communities/${segment(communityId)}/unpin`),
  // The body is the bare list, not an object around it. Its type asks for nothing but ids, so the
  // position of an entry is what can tell the order.
  orderPinsCommunity: ({ data }: { data: { id: string }[] }) => put('me/communities/pins', { data }),
  searchJoinedCommunity: (query: Query) => get<CommunityRecord[]>('me/communities/search', { params: query }),
  getDiscoverGroupsV2: (communityId: string) =>
    get<GroupTreeNode>(`me/communities/${segment(communityId)}/discoverable-groups`),
  // Answers with a flat list, while `getDiscoverGroupsV2` gives a tree with the groups nested in
  // `children`. The two results can't be shown by the same code unchanged.
  getDiscoverGroupsV2BySearch: (communityId: string, query: Query) =>
    get<GroupRecord[]>(`me/communities/${segment(communityId)}/discoverable-groups/search`, {
      params: query,
    }),

  // Discovering communities and groups
  getCommunities: (query: Query) => get('communities', { params: searched(query) }),
  // Without `...headers` the version header would be lost, since these replace the defaults. The
  // language is read at each call, so a change of the system language counts from the next request
  // on.
  getDiscoverCommunities: (query: Query) =>
    get<CommunityRecord[]>('communities/discover', {
      params: searched(query),
      headers: { ...headers, 'x-lang': getSystemLanguage() },
    }),
  getCommunityByInterest: (query: Query) => get('communities/discover/interesting', { params: query }),
  searchAllCommunity: (query: Query) => get<CommunityRecord[]>('communities/search', { params: query }),
  getDiscoverGroups: (communityId: string, query: Query) =>
    get(`communities/${segment(communityId)}/groups/discover`, { params: query }),

  // Invitations
  inviteByUser: (invitation: object) => post('invitations', { data: invitation }),
  inviteByEmail: (invitation: object) =>
    post<{ cannotReinvite?: string[] }>('invitations/emails', { data: invitation }),
  validateEmail: (record: object) => post('invitations/emails/validation', { data: record }),
  getInvitations: (groupId: string, query: Query) =>
    get<InvitationRecord[]>(`groups/${segment(groupId)}/invitations`, { params: query }),
  cancelInvitation: (invitationId: string) => put(`invitations/${segment(invitationId)}/cancel`),
  getMyInvitations: (query: Query) => get<InvitationRecord[]>('me/invitations', { params: query }),
  acceptInvitation: (invitationId: string) => put(`invitations/${segment(invitationId)}/accept`),
  declineInvitation: (invitationId: string) => put(`invitations/${segment(invitationId)}/decline`),
  getGroupSetOfInvitation: (invitationId: string) =>
    get<{ target: GroupTreeNode; inviter?: { id: string; fullname: string } }>(
      `invitations/${segment(invitationId)}`,
    ),
  getInvitationPublic: (code: string) => get('public/invitations', { params: { code } }),
  // Goes by the code, which travels in the query even though this is a put; there is no body.
  // `acceptInvitation` goes by the invitation's id in the path instead.
  acceptInvitationByEmail: (code: string) => put('invitations', { params: { code } }),

  // Reports
  getMemberReportReasons: () => get<ReportReasonRecord[]>('member-report-reasons'),
  // The path names the community and not the member, whereas `reportMemberByUserId` puts the
  // member's id there and no community.
  reportMember: (communityId: string, report: object) =>
    post(`communities/${segment(communityId)}/member-reports`, { data: report }),
  reportMemberByUserId: (userId: string, report: object) =>
    post(`users/${segment(userId)}/member-reports`, { data: report }),
  getReasonsReportCommunity: () => get<ReportReasonRecord[]>('community-report-reasons'),
  reportCommunity: (communityId: string, report: object) =>
    post(`communities/${segment(communityId)}/reports`, { data: report }),

  // Badges
  getOwnedBadges: () => get('me/owned-badges'),
  putShowingBadges: (badgeIds: string[]) => put('me/showing-badges', { data: { badgeIds } }),
  // A delete that carries a body: the ids say which badges lose the label, as the path names none.
  markNewBadge: (badgeIds: string[]) => remove('me/owned-badges/new-label', { data: { badgeIds } }),

  // Content audiences, reference data and link previews
  getAudienceTree: () => get('post-audiences/trees'),
  // `contentType` is sent under the name `content`. Offset and limit fall back as in
  // `getAllGroupJoinedSearch`.
  getSearchAudiences: ({ contentType, key, offset, limit }: Query) =>
    get<AudienceEntry[]>('post-audiences', {
      params: { content: contentType, key, offset: offset || 0, limit: limit || AppConfig.recordsPerPage },
    }),
  // The empty headers replace the defaults, so the version header isn't set here.
  // `getCommunityLanguages` asks the same path with it and expects another shape, `key` and
  // `label` instead of `code` and `local`; adding or dropping the header would mix up the two.
  getLanguages: () => get<SpokenLanguageRecord[]>('languages', { headers: {} }),
  getCommunityLanguages: () => get<CommunityLanguageRecord[]>('languages'),
  getCountry: () => get<CountryRecord[]>('countries'),
  // The country is fixed, so cities of another one can't be asked for through this entry.
  getCity: () => get<CityRecord[]>('cities', { params: { country_code: 84 } }),
  // The address goes as a query value, not as part of the path. The answer's type has no `url`, so
  // a caller that needs a full `LinkPreview` adds it.
  getLinkPreview: (url: string) => get<Omit<LinkPreview, 'url'>>('url-metadata', { params: { url } }),
};
