import type { InvitationParams } from '../../../components/auth/panels';
import { TextLink } from '../../../components/auth/TextLink';
import { rootNavigation } from '../../../navigation/navigation';
import { authRouteNames } from '../../../navigation/routeNames';

/** For somebody who was invited and has an account already. */
export const LoginWithInvitedEmailText = ({ inviteEmailCode, invitedEmail }: InvitationParams) => (
  <TextLink
    label="auth:auth_with_invited_email:text_login_with_invited_email"
    onPress={() => rootNavigation.navigate(authRouteNames.signIn, { inviteEmailCode, invitedEmail })}
  />
);
