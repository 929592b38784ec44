import { SocialButton, type SocialButtonProps } from './SocialButton';

export const Facebook = (props: SocialButtonProps) => <SocialButton {...props} provider="Facebook" />;
