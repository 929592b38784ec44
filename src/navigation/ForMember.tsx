import { Fragment, type ReactNode, useState } from 'react';

import { useAuthController } from '../store/session/authController';

/** A page that begins anew after a switch of profile, with the place and parameters that it has. */
export function ForMember({ children }: { children: ReactNode }) {
  const username = useAuthController((state) => state.authUser?.username);
  const [member, setMember] = useState(username);
  // After a sign-out it stays as it is until the root has changed.
  if (username && username !== member) setMember(username);
  return <Fragment key={member}>{children}</Fragment>;
}
