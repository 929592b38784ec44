import { Icon, type IconProps } from './Icon';

/** An icon among others in a bar, which all have one size. */
export const ToolbarIcon = (props: IconProps) => <Icon {...props} size={14} />;
