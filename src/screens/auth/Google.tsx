import { SocialButton, type SocialButtonProps } from './SocialButton';

export const Google = (props: SocialButtonProps) => <SocialButton {...props} provider="Google" />;
