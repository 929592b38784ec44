/**
 * Maps missions to dotted keys that begin with 'daily', 'achievement' or 'weekly'. Two entries are
 * nested: PERSONAL_REF[50] gives 'achievement.personal_ref.50', and WEEKLY_PERSONAL_REF has a MAIN
 * key with numbered SUB keys. Code that lists the values must therefore descend into objects.
 */
export const MISSION_KEY = {
  CHECK_IN: 'daily.check_in',
  INVITE_FRIEND: 'daily.invite_friend',
  ENGAGE_THOUGHTFULLY: 'daily.engage_thoughtfully',
  REACT_AND_CONNECT: 'daily.react_and_connect',
  SHARE_INSIGHTS: 'daily.share_insights',
  ALL_SET_UP: 'achievement.set_up',
  UPLOAD_AVATAR: 'achievement.all_set_up.upload_avatar',
  UPLOAD_COVER: 'achievement.all_set_up.upload_cover',
  PERSONAL_REF: {
    10: 'achievement.personal_ref.10',
    50: 'achievement.personal_ref.50',
    100: 'achievement.personal_ref.100',
  },
  COMMUNITY_FOUNDING_LEADER: 'achievement.community_founding_leader',
  COMMUNITY_TRAILBLAZER: 'achievement.community_trailblazer',
  WEEKLY_PERSONAL_REF: {
    MAIN: 'weekly.personal_ref',
    SUB: {
      1: 'weekly.personal_ref.1',
      2: 'weekly.personal_ref.2',
      3: 'weekly.personal_ref.3',
      4: 'weekly.personal_ref.4',
      5: 'weekly.personal_ref.5',
    },
  },
} as const;
