import { SocialButton, type SocialButtonProps } from './SocialButton';

export const Apple = (props: SocialButtonProps) => <SocialButton {...props} provider="Apple" />;
