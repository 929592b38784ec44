import { socialProviders } from '../../platform/socialSignIn';
import { SocialButton, type SocialButtonProps } from './SocialButton';

/** Nothing on devices that don't know Apple's accounts. */
export const Apple = (props: SocialButtonProps) =>
  socialProviders.includes('Apple') && <SocialButton {...props} provider="Apple" />;
