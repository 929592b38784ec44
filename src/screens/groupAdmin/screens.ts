import type { ITypeGroup } from '../../navigation/routeNames';
import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'community-members': { communityId?: string; targetIndex?: number; flagToRerender?: number };
    'group-members': {
      groupId?: string;
      communityId?: string;
      targetIndex?: number;
      flagToRerender?: number;
    };
    'create-community': undefined;
    'report-community': { communityId: string };
    'group-about': { groupId?: string; communityId?: string; type?: ITypeGroup };
    'group-files': undefined;
    'group-admin': { groupId?: string; communityId?: string; typeGroup?: ITypeGroup };
    'general-info': { groupId?: string; communityId?: string; typeGroup?: ITypeGroup };
    'membership-policy-settings': { groupId?: string; communityId?: string; type?: ITypeGroup } | undefined;
    'create-inner-group': { groupId?: string; communityId?: string; type?: ITypeGroup; privacy?: string };
    'group-history': { groupId?: string; type?: ITypeGroup };
    'user-invitatiions': object | undefined;
  }
}

/** Members, settings and everything else that looks after a community or group. */
export const groupAdminScreens = {
  'user-invitatiions': () =>
    import('./invitations/UserInvitationsScreen').then((file) => file.UserInvitationsScreen),
  'community-members': () => import('./members/MembersScreen').then((file) => file.CommunityMembersScreen),
  'group-members': () => import('./members/MembersScreen').then((file) => file.GroupMembersScreen),
  'create-community': () =>
    import('./create/CreateCommunityScreen').then((file) => file.CreateCommunityScreen),
  'create-inner-group': () =>
    import('./create/CreateInnerGroupScreen').then((file) => file.CreateInnerGroupScreen),
  'group-admin': () =>
    import('./settings/GroupAdministrationScreen').then((file) => file.GroupAdministrationScreen),
  'general-info': () =>
    import('./settings/GeneralInformationScreen').then((file) => file.GeneralInformationScreen),
  'membership-policy-settings': () =>
    import('./settings/MembershipPolicyScreen').then((file) => file.MembershipPolicyScreen),
  'group-history': () => import('./history/GroupHistoryScreen').then((file) => file.GroupHistoryScreen),
  'group-files': () => import('./NewFeatureScreen').then((file) => file.NewFeatureScreen),
  'report-community': () =>
    import('./report/ReportCommunityScreen').then((file) => file.ReportCommunityScreen),
  'group-about': () => import('../community/about/GroupAboutScreen').then((file) => file.GroupAboutScreen),
} satisfies Screens;
