import type { FunctionComponent } from 'react';

import type { AvatarVariant } from './avatarLooks';

/** `Avatar.Small` and its like. */
export function withSizes<Props extends { variant?: AvatarVariant }>(Avatar: FunctionComponent<Props>) {
  const of = (variant: AvatarVariant) =>
    function SizedAvatar(props: Props) {
      return <Avatar {...{ variant, ...props }} />;
    };
  return Object.assign(Avatar, {
    XSmall: of('xSmall'),
    Small: of('small'),
    Medium: of('medium'),
    Large: of('large'),
    XLarge: of('xLarge'),
    XXLarge: of('xxLarge'),
  });
}
