export const onboardingRouteNames = {
  onboarding: 'onboarding',
  welcomeToTalvimo: 'welcome-to-talvimo',
} as const;

/** Panels of the onboarding screen, one at a time. */
export const ONBOARDING_COMPONENT = {
  ONBOARDING_FOR_CONSUMER: 'onboarding_for_consumer',
  ONBOARDING_FOR_COM_OWNER_STEP_1: 'onboarding_for_com_owner_step_1',
  ONBOARDING_FOR_COM_OWNER_STEP_2: 'onboarding_for_com_owner_step_2',
} as const;

export type OnboardingPanel = (typeof ONBOARDING_COMPONENT)[keyof typeof ONBOARDING_COMPONENT];

/** What the welcome screen opens when it has been read. */
export interface WelcomeParams {
  communityId?: string;
  groupId?: string;
  isCreateCommunity?: boolean;
}

declare module '../../navigation/routeParams' {
  interface RouteParams {
    onboarding: undefined;
    'welcome-to-talvimo': WelcomeParams;
  }
}
